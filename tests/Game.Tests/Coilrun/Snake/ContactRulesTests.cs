/*
 * Pins down the table of outcomes when a snake's head touches another's head or body. ContactRules
 * works on two plain ContactState values, so no game has to run. Each side asks for its own result
 * with itself as the first argument, and the tests check that both answers fit together.
 */
using Coilrun.Snake;
using static Coilrun.Snake.EBodyResult;
using static Coilrun.Snake.EContactResult;
using static Coilrun.Snake.ESnakeType;

namespace Game.Tests.Coilrun.Snake;

public sealed class ContactRulesTests
{
    /// <summary>
    /// A tie goes to the player, against a boss as well, while two enemies of the same level both
    /// die.
    /// </summary>
    [Theory]
    [InlineData(Player, 7, Enemy, 7, EatsHead, Dies)]
    [InlineData(Player, 6, Enemy, 7, Dies, EatsHead)]
    [InlineData(Enemy, 7, Enemy, 7, Dies, Dies)]
    [InlineData(Enemy, 8, Enemy, 7, EatsHead, Dies)]
    [InlineData(Player, 7, Boss, 7, EatsHead, Dies)]
    public void Of_two_heads_the_higher_level_lives(
        ESnakeType type, int level, ESnakeType otherType, int otherLevel, EContactResult result, EContactResult otherResult)
    {
        var (self, other) = (new ContactState(type, level), new ContactState(otherType, otherLevel));
        Assert.Equal(result, ContactRules.HeadMeetsHead(self, other));
        Assert.Equal(otherResult, ContactRules.HeadMeetsHead(other, self));
    }

    /// <summary>
    /// The two answers are not mere opposites: at equal levels an enemy's head is reflected by
    /// another enemy's body, and that body is cut all the same, while the player's body holds.
    /// </summary>
    [Theory]
    [InlineData(Player, 7, Enemy, 7, EatsBody, Cut)]
    [InlineData(Enemy, 7, Player, 7, Reflected, Holds)]
    [InlineData(Enemy, 7, Enemy, 7, Reflected, Cut)]
    [InlineData(Enemy, 8, Enemy, 7, EatsBody, Cut)]
    public void A_head_bites_through_weaker_bodies_only(
        ESnakeType type, int level, ESnakeType ownerType, int ownerLevel, EContactResult result, EBodyResult ownerResult)
    {
        var (head, owner) = (new ContactState(type, level), new ContactState(ownerType, ownerLevel));
        Assert.Equal(result, ContactRules.HeadMeetsBody(head, owner));
        Assert.Equal(ownerResult, ContactRules.BodyMeetsHead(owner, head));
    }

    /// <summary>
    /// Ice outweighs levels: a frozen 9 is eaten by a 7, and a frozen 7 dies even to a frozen 5. A
    /// frozen head can still bite a weaker body, though. A shield protects its owner's body, but
    /// doesn't stop a stronger head from killing.
    /// </summary>
    public static TheoryData<ContactState, ContactState, EContactResult, EContactResult> Protected => new()
    {
        // self (level 7), other, against its head, against its body
        { Seven, new(Enemy, 5, IsInvincible: true), ReflectedByShield, ReflectedByShield },
        { Seven, new(Enemy, 9, IsInvincible: true), Dies, ReflectedByShield },
        { Seven, new(Enemy, 9, IsFrozen: true), EatsHead, EatsHead },
        { Seven with { IsFrozen = true }, new(Enemy, 5), Dies, EatsBody },
        { Seven with { IsFrozen = true }, new(Enemy, 9), Dies, Reflected },
        { Seven with { IsFrozen = true }, new(Enemy, 5, IsFrozen: true), Dies, EatsBody },
        { Seven, new(Enemy, 9, IsDead: true), EatsDeadHead, Reflected },
        { Seven with { IsPaused = true }, new(Enemy, 9), Nothing, Nothing },
        { Seven with { IsDead = true }, new(Enemy, 9), Nothing, Reflected },
    };

    private static ContactState Seven => new(Player, 7);

    [Theory]
    [MemberData(nameof(Protected))]
    public void Shields_ice_and_pauses_change_the_outcome(
        ContactState self, ContactState other, EContactResult againstHead, EContactResult againstBody)
    {
        Assert.Equal(againstHead, ContactRules.HeadMeetsHead(self, other));
        Assert.Equal(againstBody, ContactRules.HeadMeetsBody(self, other));
    }
}
