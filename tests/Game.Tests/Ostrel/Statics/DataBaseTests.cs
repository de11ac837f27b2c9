using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class DataBaseTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_row_is_found_by_what_the_header_names()
    {
        DataBase.Parse<Row>("""[{"id":""}, {"id":"3","key":"a","amount":2.7}, {"id":0,"amount":5}, 7]""");
        Assert.Equal(2, DataBase.Get<Row>(3)?.amount);
        Assert.Null(DataBase.Get<Row>("a"));
        Assert.Empty(DataBase.GetValues<Row>(DataBase.TYPE_BY.KEY));
        Assert.Empty(DataBase.GetValues<Row>((DataBase.TYPE_BY)2));
        // The row without an id can't be found, yet it has been told.
        Assert.Equal([3], DataBase.GetIds<Row>());
        Assert.Equal(7, _host.Get<Row.Total>().Amount);
    }

    [Fact]
    public void A_later_row_takes_the_place_of_an_earlier_one()
    {
        DataBase.Parse<Row>("""[{"key":""}, {"key":"a","amount":1}, {"key":"b","amount":2}, {"key":"a","amount":3}]""");
        Assert.Equal([3, 2], DataBase.GetValuesToList<Row>(DataBase.TYPE_BY.KEY).Select(row => row.amount));
    }

    [Fact]
    public void What_cannot_be_read_costs_one_line_and_the_rest_loads()
    {
        string folder = Directory.CreateTempSubdirectory("tables").FullName;
        string tables = Directory.CreateDirectory(Path.Combine(folder, "text", "statics")).FullName;
        File.WriteAllText(Path.Combine(tables, "versions.json"), """{"Gone":1, "Empty":1, "Torn":1, "Strange":1, "Row":2}""");
        File.WriteAllText(Path.Combine(tables, "Empty_1.json"), """[{"id":""}]""");
        File.WriteAllText(Path.Combine(tables, "Torn_1.json"), """[{"id":""}, {"id":""");
        File.WriteAllText(Path.Combine(tables, "Strange_1.json"), "[]");
        File.WriteAllText(Path.Combine(tables, "Row_2.json"), """[{"id":""}, {"id":1}]""");
        using var host = new Host(new HostOptions { ContentFolder = folder });
        var errors = host.Lines(ELogKind.Error);

        Helper.Init(new RowParser());
        bool? isLoaded = null;
        Helper.Load(isSuccess => isLoaded = isSuccess);
        Directory.Delete(folder, recursive: true);

        Assert.True(isLoaded);
        Assert.NotNull(DataBase.Get<Row>(1));
        Assert.Collection(
            errors,
            line => Assert.Contains("Gone", line),
            line => Assert.Contains("Row이 비어있습니다", line),
            line => Assert.Contains("LineNumber: 0", line),
            line => Assert.Contains("Strange", line));
    }

    [Fact]
    public void Without_a_list_of_versions_nothing_is_loaded()
    {
        using var host = new Host(new HostOptions { ContentFolder = "nowhere" });
        Assert.False(Helper.LoadFromResources());
    }

    [Fact]
    public void A_lookup_allocates_nothing()
    {
        DataBase.Parse<Row>("""[{"id":"","key":""}, {"id":1,"key":"a"}]""");
        FindBoth();
        long before = GC.GetAllocatedBytesForCurrentThread();
        FindBoth();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        static bool FindBoth() => DataBase.Get<Row>(1) == DataBase.Get<Row>("a");
    }

    private sealed class RowParser : IParser
    {
        public void ParseStatic(string key, string jsonString)
        {
            if (key == "Strange") new Parser().ParseStatic(key, jsonString);
            else DataBase.Parse<Row>(jsonString);
        }
    }

    public sealed class Row : Data
    {
        public int amount;

        public override void ParseJson() => Host.Current.Get<Total>().Amount += amount;

        public sealed class Total
        {
            public int Amount { get; set; }
        }
    }
}
