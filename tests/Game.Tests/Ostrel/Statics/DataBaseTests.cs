/*
 * Checks how DataBase reads tables and finds rows, and how Helper reports tables it can't load.
 * Some tests parse a text directly into the current host; the others go through Load, which writes
 * files to a temporary folder, starts a new host on it and hands back the errors logged. Row is a
 * small table of its own that also sums its amounts on the host.
 */
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class DataBaseTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("tables");
    private Host _host = TestHost.Start();

    public void Dispose()
    {
        // The host may be using the folder as its content, so it goes first.
        _host.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void A_row_is_found_by_what_the_header_names()
    {
        // The header names only id, so the key a is not searchable although the row has it. The
        // text 3 serves as the number 3, and 2.7 is cut to 2.
        DataBase.Parse<Row>("""[{"id":""}, {"id":"3","key":"a","amount":2.7}, {"id":0,"amount":5}, 7]""");
        Assert.Equal(2, DataBase.Get<Row>(3)?.amount);
        Assert.Null(DataBase.Get<Row>("a"));
        Assert.Empty(DataBase.GetValues<Row>(DataBase.TYPE_BY.KEY));
        Assert.Empty(DataBase.GetValues<Row>((DataBase.TYPE_BY)2));
        // The row without an id can't be found, yet it has been told.
        Assert.Equal([3], DataBase.GetIds<Row>());
        // This is 2 + 5 from the two rows, not the bare 7 at the end of the table, which is no
        // row.
        Assert.Equal(7, _host.Get<Row.Total>().Amount);
    }

    [Fact]
    public void A_later_row_takes_the_place_of_an_earlier_one()
    {
        DataBase.Parse<Row>("""[{"key":""}, {"key":"a","amount":1}, {"key":"b","amount":2}, {"key":"a","amount":3}]""");
        // The last row with key a wins but stands where the first one stood, hence 3 before 2.
        Assert.Equal([3, 2], DataBase.GetValuesToList<Row>(DataBase.TYPE_BY.KEY).Select(row => row.amount));
    }

    [Theory]
    [InlineData("[]", "_1.json:1: Row")]
    [InlineData("""[{"id":""}]""", "_1.json:1: Row")]
    [InlineData("[\n{\"id\":\"\"},\n{\"id\":1}\n\n{\"id\":2}\n]", "_1.json:3: ")] // the comma is missing at the end of that line
    [InlineData("[\n{\"id\":\"\"},\n{\"id\":1},\n]", "_1.json:3: ")]
    [InlineData("[\n{\"id\":\"\", \"amount\":\"\"},\n{\"id\":1, \"amount\":0,5}\n]", "_1.json:3: ")]
    [InlineData("[\n{\"id\":\"\", \"amount\":\"\"},\n{\"id\":1, \"amount\":\"0,5\"}\n]", "_1.json:3: amount is \"0,5\"")]
    [InlineData("[\n{\"id\":\"\", \"amount\":\"\"},\n{\"id\":1, \"amount\":1},\n{\"id\":2, \"amuont\":1}\n]", "_1.json:4: the row has no amount")]
    [InlineData(null, "_1.json: is missing")]
    public void A_table_that_cannot_be_read_is_told_by_file_and_line_while_the_others_load(string? table, string fault)
    {
        // The number in versions is the end of the file name: Row with 2 is read from Row_2.json.
        var errors = Load(
            new RowParser(), ("versions", """{"Faulty":1, "Row":2}"""), ("Faulty_1", table), ("Row_2", """[{"id":""}, {"id":7}]"""));
        // Load has already made sure that the start failed as a whole; the sound table must be
        // there all the same.
        Assert.NotNull(DataBase.Get<Row>(7));
        Assert.Contains($"/text/statics/Faulty{fault}", Assert.Single(errors));
    }

    [Theory]
    [InlineData("""{"LeaderBoardConfig":1}""", "[{\"key\":\"\"}, {\"key\":\"RESTART_TIME_DAY\"}]", "there is no row UPDATE_SCORE_INTERVAL")]
    [InlineData("""{"Nobody":1}""", "[]", "versions.json: doesn't name LeaderBoardConfig")]
    public void What_code_looks_for_must_be_there(string versions, string table, string fault)
    {
        var errors = Load(new Parser(), ("versions", versions), ("LeaderBoardConfig_1", table));
        // Other errors may come before, so only the last one is looked at.
        Assert.Contains(fault, errors[^1]);
    }

    [Fact]
    public void A_copied_row_that_would_be_found_in_place_of_another_one_is_told()
    {
        const string Table = """
            [
            {"id":"", "group":"", "field_item_type":""},
            {"id":1, "group":1, "field_item_type":1},
            {"id":2, "group":1, "field_item_type":2},
            {"id":3, "group":1, "field_item_type":1}
            ]
            """;
        var errors = Load(new Parser(), ("versions", """{"FieldItemSpawnData":1}"""), ("FieldItemSpawnData_1", Table));
        Assert.Contains("FieldItemSpawnData_1.json:5: a row above has the same group and field_item_type", Assert.Single(errors));
    }

    [Fact]
    public void Without_a_list_of_versions_nothing_is_loaded()
    {
        using var host = new Host(new HostOptions { ContentFolder = "nowhere" });
        // A missing folder has to give false, not an exception.
        Assert.False(Helper.LoadFromResources());
    }

    [Fact]
    public void A_lookup_allocates_nothing()
    {
        DataBase.Parse<Row>("""[{"id":"","key":""}, {"id":1,"key":"a"}]""");
        // The first call takes whatever is set up once on first use, so that only the lookups
        // themselves are measured afterwards.
        FindBoth();
        long before = GC.GetAllocatedBytesForCurrentThread();
        FindBoth();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        // Covers both ways to look up, by number and by text; being static, it can't capture
        // anything that would allocate.
        static bool FindBoth() => DataBase.Get<Row>(1) == DataBase.Get<Row>("a");
    }

    // Gives the errors of a start that can't go well.
    private List<string> Load(IParser parser, params ReadOnlySpan<(string Name, string? Text)> files)
    {
        var tables = _folder.CreateSubdirectory("text/statics");
        foreach (var (name, text) in files)
            if (text is not null) File.WriteAllText(Path.Combine(tables.FullName, name + ".json"), text);
        _host.Dispose();
        _host = new Host(new HostOptions { ContentFolder = _folder.FullName });
        // Taken before loading starts; the list grows while Helper works.
        var errors = _host.Lines(ELogKind.Error);
        Helper.Init(parser);
        bool? isLoaded = null;
        Helper.Load(isSuccess => isLoaded = isSuccess);
        // Null fails here too, so the callback must have been called by the time Load returns.
        Assert.False(isLoaded);
        return errors;
    }

    /// <summary>
    /// Ignores the table's name and reads each one as Row, so Faulty goes through the same parser
    /// as the sound table.
    /// </summary>
    private sealed class RowParser : IParser
    {
        public void ParseStatic(string key, string jsonString) => DataBase.Parse<Row>(jsonString);
    }

    public sealed class Row : Data
    {
        public int amount;

        /// <summary>
        /// Adds to a total that belongs to the current host, so a new host starts again from 0.
        /// </summary>
        public override void ParseJson() => Host.Current.Get<Total>().Amount += amount;

        public sealed class Total
        {
            public int Amount { get; set; }
        }
    }
}
