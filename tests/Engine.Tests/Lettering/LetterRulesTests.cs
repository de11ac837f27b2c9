/*
 * Checks where one visible sign ends and the next begins; the bars in the samples mark the borders
 * and are removed before the rules see the text.
 */
using Engine.Lettering;

namespace Engine.Tests.Lettering;

public class LetterRulesTests
{
    [Theory]
    [InlineData("a|e\u0301|🐍|👨‍👩‍👧|각")]
    [InlineData("श्री|दे|वी")]
    [InlineData("স্ত্রী|ক")]
    [InlineData("ស្រី|ក្រុ|ម")]
    [InlineData("அ|ப்|பா|ஸ்ரீ|க்ஷ|ர|க்")]
    [InlineData("श्| |क")]
    public void Signs_that_a_reader_sees_as_one_are_one(string letters)
    {
        string text = letters.Replace("|", "");
        int end = 0;
        foreach (string letter in letters.Split('|'))
        {
            int start = end;
            end += letter.Length;
            // Asks from each char within a sign: the snake takes chars 3 and 4, and both must give
            // (3, 5).
            for (int at = start; at < end; at++)
                Assert.Equal((start, end), (LetterRules.StartBefore(text, at + 1), LetterRules.EndBehind(text, at)));
        }
    }
}
