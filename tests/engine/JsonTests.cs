using System.Text.Json;

namespace Talmoria.Engine.Tests;

public sealed class JsonTests
{
    public sealed class Row
    {
        public int id = -1;
        public float Price;
        public string Name = "none";
        public bool Open { get; set; }
        public List<int> Steps = [1];
        public Dictionary<int, List<int>> Orders = [];
        public int? Limit;
        public Row? Next;
    }

    [Theory]
    [InlineData("{}", "{'Open':false,'id':-1,'Price':0,'Name':'none','Steps':[1],'Orders':{}}")]
    [InlineData("{'id':'7','Price':'1.5','Name':12.50,'Open':1}", "{'Open':true,'id':7,'Price':1.5,'Name':'12.50','Steps':[1],'Orders':{}}")]
    [InlineData("{'id':5.0,'Price':3,'Open':'true','Limit':'4'}", "{'Open':true,'id':5,'Price':3,'Name':'none','Steps':[1],'Orders':{},'Limit':4}")]
    [InlineData("{'ID':3,'extra':{'a':[1]},'Name':null,'Steps':null,'id':null,'Limit':null}", "{'Open':false,'id':0,'Price':0,'Name':'none','Steps':[1],'Orders':{}}")]
    [InlineData("/* rows */ {'Steps':[3,'2',1.0,],'Orders':{'9':[1],'2':[3,4],}, // end\n 'Next':{'id':2},}", "{'Open':false,'id':-1,'Price':0,'Name':'none','Steps':[3,2,1],'Orders':{'9':[1],'2':[3,4]},'Next':{'Open':false,'id':2,'Price':0,'Name':'none','Steps':[1],'Orders':{}}}")]
    public void Reads_what_tables_and_servers_really_send(string text, string expected)
    {
        Assert.True(Json.TryRead<Row>(text.Replace('\'', '"'), "test", out var row));
        Assert.Equal(expected.Replace('\'', '"'), Json.Write(row).Replace(",\"Limit\":null", "").Replace(",\"Next\":null", ""));
    }

    [Theory]
    [InlineData("", "table.json")]
    [InlineData(null, "table.json")]
    [InlineData("null", "table.json")]
    [InlineData("{\"1\":{\"id\":1},\n\"2\":{\"id\":\"x\"}}", "table.json: line 2, at $.2.id: \"x\" is no Int32")]
    [InlineData("{\"1\":{\"id\":5.5}}", "at $.1.id: \"5.5\" is no Int32")]
    [InlineData("{\"1\":{\"id\":99999999999}}", "at $.1.id")]
    [InlineData("{\"1\":{\"Name\":[1]}}", "at $.1.Name")]
    [InlineData("{\"1\":{\"id\":1}", "line 1")]
    [InlineData("{\"one\":{}}", "\"one\" is no Int32")]
    public void Tells_where_a_text_is_wrong(string? text, string reported)
    {
        var lines = new List<string>();
        Log.Written = lines.Add;
        try
        {
            Assert.False(Json.TryRead<Dictionary<int, Row>>(text, "table.json", out _));
        }
        finally
        {
            Log.Written = null;
        }
        Assert.Contains(reported, Assert.Single(lines));
    }

    [Fact]
    public void Keeps_order_letters_and_numbers()
    {
        const string text = "{\"z\":\"Thịt & <b>\",\"a\":0.1,\"10\":-3,\"9\":[true,null]}";
        Assert.True(Json.TryRead<Dictionary<string, JsonElement>>(text, "test", out var members));
        Assert.Equal(["z", "a", "10", "9"], members.Keys);
        Assert.Equal(text, Json.Write(members));
        Assert.Equal("[0.1,1E+20,0,16777216]", Json.Write(new[] { 0.1f, 1e20f, float.NaN, 16777216f }));
    }
}
