/*
 * Checks JSON text against C++ values at three levels: records that list their members for the
 * serializer, the streaming reader and writer with their scope helpers, and the Json and JsonNode
 * trees. Shape and Circle are the sample records, and written texts are compared exactly, so
 * member order, spacing and number format all count. Bad input is expected to end in a JsonError,
 * while JsonNode turns many odd or absent values into empty ones. The tests share no state, as
 * each builds its own serializer, reader or tree.
 */
#include <gtest/gtest.h>
#include <map>

#include "engine/data/json/Json.h"
#include "engine/data/json/JsonExtensions.h"
#include "engine/data/json/JsonNode.h"
#include "engine/data/json/JsonRootUnwrappingWriter.h"
#include "engine/data/json/JsonSerializer.h"
#include "engine/data/json/RecordJson.h"

namespace engine {
namespace {

enum class Paint { None = -1, Red, Green };

struct Shape {
    std::string name = "shape";
    // Each call of f pairs a JSON name with a member pointer, and the order of the calls is the
    // order of the members in the text.
    static void Fields(auto& f) { f("Name", &Shape::name); }
};

struct Circle : Shape {
    float radius = 1;
    Paint color = Paint::None;
    std::optional<int> lives;
    // The default element tells replacing from appending: reading [5,6] gives 5, 6, while
    // Lists::Append turns [2] into 1, 2.
    std::vector<int> stages = {1};
    // An enum is written as its number when it is a value but by its name when it is a key, hence
    // "Color":-1 beside "Green" in the expected text.
    std::map<Paint, std::int64_t> points;
    DateTime made;
    std::unique_ptr<Shape> inner;

    int Area() const { return 3; }

    // The base goes first, so Name precedes Radius. Area is a member function: its result is
    // written, and reading has to pass over it because there is nothing to assign to.
    static void Fields(auto& f) {
        Shape::Fields(f);
        f("Radius", &Circle::radius);
        f("Color", &Circle::color);
        f("Lives", &Circle::lives);
        f("Stages", &Circle::stages);
        f("Points", &Circle::points);
        f("Made", &Circle::made);
        f("Inner", &Circle::inner);
        f("Area", &Circle::Area);
    }
};

TEST(JsonSerializer, WritesMembersInDeclaredOrderAndReadsThemBack) {
    Circle circle;
    circle.name = "a\"\n\x01é";
    circle.radius = 10;
    // This is 2 to the power of 53 plus 1, which a double cannot hold, so a detour through
    // floating point would change the last digit.
    circle.points = {{Paint::Green, 9007199254740993}};
    circle.made = DateTime(2024, 3, 5, 7, 41, 2, DateTimeKind::Utc) + TimeSpan::FromMilliseconds(500);
    circle.inner = std::make_unique<Shape>();
    const std::string text = JsonSerializer().Serialize(circle);
    EXPECT_EQ(text, R"({"Name":"a\"\n\u0001é","Radius":10.0,"Color":-1,"Lives":null,"Stages":[1],)"
                    R"("Points":{"Green":9007199254740993},"Made":"2024-03-05T07:41:02.5Z",)"
                    R"("Inner":{"Name":"shape"},"Area":3})");
    // Circle has no equality operator, so the record that was read is compared by writing it once
    // more.
    const auto read = JsonSerializer().Deserialize<Circle>(text);
    EXPECT_EQ(JsonSerializer().Serialize(read), text);
}

TEST(JsonSerializer, KeepsWhatIsMissingAndSkipsWhatIsUnknown) {
    // Names are matched with their case, so "name" leaves the default "shape" in place. The
    // unknown Other is skipped with everything nested in it, and the quoted "2.5" is converted for
    // the float.
    const auto circle = JsonSerializer().Deserialize<Circle>(
        R"({"Other":[{"Name":1},2],"Radius":"2.5","name":"x","Lives":3,"Inner":null,"Stages":[5,6]})");
    EXPECT_EQ(circle.name, "shape");
    EXPECT_EQ(circle.radius, 2.5f);
    EXPECT_EQ(circle.lives, 3);
    EXPECT_EQ(circle.stages, (std::vector{5, 6}));
    Circle existing;
    JsonSerializer(JsonSerializer::Lists::Append).Populate(R"({"Stages":[2]})", existing);
    EXPECT_EQ(existing.stages, (std::vector{1, 2}));
}

TEST(JsonSerializer, RefusesWhatDoesNotFit) {
    // The cases cover cut texts, anything after the root value, a wrong kind of value, a number
    // that is no enumerator, a fraction or an overflow for an int, and an unknown map key. Null is
    // refused for a plain float although Lives and Inner accept it.
    for (const char* text :
         {"", "{", "{\"Radius\":1", "{} x", "{}\"x", "[]", R"({"Radius":[1]})", R"({"Radius":null})",
          R"({"Color":7})", R"({"Lives":2.5})", R"({"Lives":3000000000})", R"({"Stages":{}})",
          R"({"Points":{"Blue":1}})", R"({"Made":"yesterday"})", R"({"Name":{}})"}) {
        EXPECT_THROW(JsonSerializer().Deserialize<Circle>(text), JsonError) << text;
    }
    // Nesting this deep would exhaust the stack of a parser that recursed without a limit; an
    // ordinary JsonError is expected instead.
    const std::string deep(100'000, '[');
    EXPECT_THROW(Json::Parse(deep), JsonError);
}

// Writes any shape as its name alone, but only the outer one of a record.
struct ShapeConverter : JsonConverter<std::unique_ptr<Shape>> {
    // Opens the object itself, then has the record written through a writer that leaves out the
    // root's braces, so Name lands beside $Type in one object. WritePlain must not come back to
    // this converter, or the calls would never end.
    void WriteJson(JsonWriter& writer, const std::unique_ptr<Shape>& shape,
                   const JsonSerializer& serializer) const override {
        const JsonObjectScope scope = WriteObject(writer);
        WriteProperty(writer, "$Type", "shape");
        JsonRootUnwrappingWriter members(writer);
        serializer.WritePlain(members, shape);
    }
    // Requires $Type as the first member and takes its value as the name, "cube" in the test. The
    // rest is drained unread, which is why "Name":{} does no harm and the list can go on after
    // this object.
    void ReadJson(JsonReader& reader, std::unique_ptr<Shape>& shape, const JsonSerializer&) const override {
        EnsureToken(reader, JsonToken::StartObject);
        if (NextProperty(reader) != "$Type") throw JsonError("no type");
        shape = std::make_unique<Shape>(Shape{std::string(reader.Text())});
        JsonPropertiesEnumerator(reader, JsonSerializer()).Drain();
    }
};

TEST(JsonSerializer, GivesWayToAConverter) {
    JsonSerializer serializer;
    serializer.Add(std::make_shared<ShapeConverter>());
    std::vector<std::unique_ptr<Shape>> shapes;
    shapes.push_back(std::make_unique<Shape>());
    EXPECT_EQ(serializer.Serialize(shapes), R"([{"$Type":"shape","Name":"shape"}])");
    shapes = serializer.Deserialize<std::vector<std::unique_ptr<Shape>>>(R"([{"$Type":"cube","Name":{}}])");
    EXPECT_EQ(shapes.at(0)->name, "cube");
}

TEST(JsonExtensions, WriteObjectsListsAndRawText) {
    JsonTextWriter writer;
    {
        // Scopes close in the reverse order of their declaration, here ")", "]" and "}" at the end
        // of the block. The text is complete only after that.
        const JsonObjectScope root = WriteObject(writer);
        WriteProperty(WriteProperty(writer, "a", 1), "b", 20.0);
        writer.PropertyName("level");
        // Raw text is copied unchanged, which the space after the colon shows in the result.
        writer.Raw("{\"x\": 1}");
        const JsonObjectScope notes = WriteArray(writer, "notes");
        {
            const JsonObjectScope item = WriteObject(writer);
        }
        const JsonObjectScope made = WriteConstructor(writer, "Date");
        writer.Value(true);
    }
    // A scope without a writer has nothing to close, so its end leaves the text alone.
    const JsonObjectScope nothing;
    EXPECT_EQ(writer.Text(), R"({"a":1,"b":20.0,"level":{"x": 1},"notes":[{},new Date(true)]})");
    EXPECT_THROW(const JsonObjectScope nameless(writer, JsonObjectScope::Type::Constructor),
                 std::out_of_range);
}

TEST(JsonPropertiesEnumerator, ReadsOneMemberAndSkipsTheRest) {
    JsonReader reader(R"([{"x":1,"y":{"z":[1,2]},"w":true},7])");
    const JsonSerializer serializer;
    // Puts the reader on the start of the list; MoveToObjectStart then goes on to the object.
    reader.Read();
    {
        JsonPropertiesEnumerator properties(reader, serializer);
        properties.MoveToObjectStart();
        int x = 0;
        EXPECT_TRUE(properties.MoveNext());
        // A name that does not match leaves the value unread, so the next attempt can still take
        // it.
        EXPECT_FALSE(properties.TryRead("w", x));
        EXPECT_TRUE(properties.TryRead("X", x, JsonPropertiesEnumerator::Letters::IgnoreCase));
        EXPECT_EQ(x, 1);
        EXPECT_TRUE(properties.MoveNext());
        EXPECT_EQ(properties.Name(), "y");
    }
    // The enumerator was left at y with w still to come. Its end skips both, so the next Read
    // delivers the 7 behind the object.
    EXPECT_EQ(reader.TokenType(), JsonToken::EndObject);
    EXPECT_TRUE(reader.Read());
    EXPECT_EQ(reader.Value(), Json(7));
}

// Walks through the members without reading their values and returns the message of the error, or
// an empty text if there was none. The enumerator is destroyed before the handler runs, so its
// destructor must not throw a second error on the broken text.
std::string FaultOf(const char* text) {
    JsonReader reader(text);
    const JsonSerializer serializer;
    try {
        JsonPropertiesEnumerator properties(reader, serializer);
        properties.MoveToObjectStart();
        while (properties.MoveNext()) {
        }
    } catch (const JsonError& error) {
        return error.what();
    }
    return "";
}

TEST(JsonPropertiesEnumerator, SaysWhereATextIsCutOrWrong) {
    EXPECT_EQ(FaultOf("{}"), "");
    EXPECT_EQ(FaultOf("3"), "Expected StartObject at , got Integer");
    EXPECT_EQ(FaultOf(R"({"a":{"b":)"), "Unexpected end of JSON at a.b");
    EXPECT_EQ(FaultOf(R"({"a")"), "Unexpected end after property 'a' at a");
    EXPECT_EQ(FaultOf(R"({"a":1)"), "Unexpected end of JSON while reading object at a");
    EXPECT_NE(FaultOf(R"({"a":1,3})"), "");
}

TEST(Json, KeepsOrderAndExactIntegersAndFindsMembers) {
    const std::string text = R"({"z":9223372036854775807,"a":[1.5,2.0,null,"5"],"m":{}})";
    Json json = Json::Parse(text);
    EXPECT_EQ(json.ToText(), text);
    EXPECT_EQ(json.Find("b"), nullptr);
    EXPECT_EQ(json.Get<std::int64_t>("z"), 9223372036854775807);
    EXPECT_EQ(json.Get("b", 4), 4);
    EXPECT_EQ(json["a"].Items()[3].As<int>(), 5);
    // As converts between kinds where it can: the text "5" becomes a number, and 2.0 becomes "2"
    // although ToText keeps the fraction.
    EXPECT_EQ(json["a"].Items()[1].As<std::string>(), "2");
    EXPECT_THROW(json.Get<int>("m"), JsonError);
    // Indexing a changeable tree creates the members it does not find. The float is written in its
    // own precision, as 0.1 and not with the digits it would gain as a double.
    json["new"]["inner"] = 0.1f;
    EXPECT_EQ(json["new"].ToText(), R"({"inner":0.1})");
    // A repeated name takes the last value but keeps its first place.
    EXPECT_EQ(Json::Parse(R"({"a":1,"b":2,"a":3})").ToText(), R"({"a":3,"b":2})");
}

TEST(JsonNode, ForgivesWhatIsMissingOrOdd) {
    const JsonNode node = JsonNode::Parse(
        R"({"text5":"5","whole":2.0,"half":2.5,"comma":"1,5","float":" -1.50 ","nothing":null,)"
        R"("zero":0,"no":"FALSE","list":[1,"x"],"short":1.50})");
    // Joins the four views of a member as text, int, float and bool. A fraction gives the int 0
    // and is not rounded, and the number 0 counts as true, while null, a list, a missing member
    // and "FALSE" give false.
    const auto read = [&](const char* key) {
        const JsonNode member = node[key];
        return member.Value() + "|" + std::to_string(member.AsInt()) + "|" +
               std::to_string(member.AsFloat()) + "|" + (member.AsBool() ? "true" : "false");
    };
    EXPECT_EQ(read("text5"), "5|5|5.000000|true");
    EXPECT_EQ(read("whole"), "2|2|2.000000|true");
    EXPECT_EQ(read("half"), "2.5|0|2.500000|true");
    EXPECT_EQ(read("comma"), "1,5|0|0.000000|true");
    EXPECT_EQ(read("float"), " -1.50 |0|-1.500000|true");
    EXPECT_EQ(read("nothing"), "|0|0.000000|false");
    EXPECT_EQ(read("missing"), "|0|0.000000|false");
    EXPECT_EQ(read("zero"), "0|0|0.000000|true");
    EXPECT_EQ(read("no"), "FALSE|0|0.000000|false");
    EXPECT_EQ(read("list"), "|0|0.000000|false");
    EXPECT_EQ(node["short"].Value(), "1.5");
    EXPECT_EQ(node["missing"].AsArray().Count(), 0);
    // A missing node can be indexed further and stays empty, whereas asking the existing number
    // zero for a member throws.
    EXPECT_EQ(node["missing"]["deeper"][3].AsInt(), 0);
    EXPECT_EQ(node["list"][1].Value(), "x");
    EXPECT_FALSE(node["list"]["x"]);
    EXPECT_FALSE(node["zero"].AsArray());
    EXPECT_THROW(node["zero"]["x"].AsInt(), JsonError);
    EXPECT_FALSE(JsonNode::Parse(""));
    EXPECT_THROW(JsonNode::Parse("{\"a\":yes}"), JsonError);
}

TEST(JsonNode, WritesWholeNumbersWithoutAFraction) {
    const Json tree = Json::Parse(R"({"a":[20.0,1.5],"b":3,"c":"2.0"})");
    // Unlike Json::ToText, this drops the fraction of 20.0; the quoted "2.0" is a text and stays.
    EXPECT_EQ(JsonNode::ToText(tree), R"({"a":[20,1.5],"b":3,"c":"2.0"})");
}

TEST(RecordJson, TakesAnEmptyTextForDefaults) {
    EXPECT_EQ(RecordToJson(RecordFromJson<Shape>("")), R"({"Name":"shape"})");
    EXPECT_THROW(RecordFromJson<Shape>("nothing"), JsonError);
}

}  // namespace
}  // namespace engine
