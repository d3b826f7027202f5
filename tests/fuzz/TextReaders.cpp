/*
 * Runs untrusted-looking texts and files through the program's parsers, as eight pairs of
 * functions that the table at the end ties to a name. One function of a pair gives well-formed
 * seeds, the other reads a single text and returns whether it was taken as valid input. Inside
 * Accepts an exception of the named type is an ordinary refusal, while Expect states what must
 * hold once something was read. Calls outside Accepts therefore have to cope with whatever reaches
 * them. Readers that need files share one scratch folder, which is emptied at each request.
 */
#include <filesystem>

#include "TempFolder.h"
#include "core/links/DeepLink.h"
#include "core/utils/VersionsComparer.h"
#include "data/settings/UrlRemoteConfig.h"
#include "engine/base/Crypto.h"
#include "engine/base/DateTime.h"
#include "engine/base/Expression.h"
#include "engine/base/Format.h"
#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "engine/container/Container.h"
#include "engine/data/Files.h"
#include "engine/data/http/Address.h"
#include "engine/data/json/Json.h"
#include "engine/data/json/JsonNode.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/render/Picture.h"
#include "engine/render/Texture.h"
#include "engine/render/text/TextLayout.h"
#include "fuzz/Readers.h"
#include "libs/docstorage/serialization/Converters.h"
#include "libs/docstorage/storage/StoredValue.h"
#include "robot/damage/SavedPlayer.h"
#include "services/analytics/conversion/ConversionHandlerPlayInstall.h"
#include "services/analytics/pipeline/IInternalLogger.h"
#include "services/analytics/pipeline/queue/UndeliveredEvents.h"
#include "social/friends/SocialIDGenerator.h"
#include "social/profile/names/TextValidator.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/StringData.h"

namespace fuzz {

using namespace engine;

namespace {

using Texts = std::vector<std::string>;

// The folder object lives as long as the process, but "files" is deleted and made anew at each
// call, so that one input can't see what the last one left. Call it once per run and keep the
// path, since a second call wipes what was written there.
std::string Scratch() {
    static const TempFolder folder;
    DeleteFolder(folder / "files");
    CreateFolder(folder / "files");
    return folder / "files";
}

Texts JsonSeeds() {
    Texts seeds = {R"([1e300, -0.5, "\u00e4\ud83d\ude00\n", null, true, {"a": {}}])"};
    for (const auto& [key, text] : robot::ShippedSettings()) {
        if (!text.empty()) seeds.push_back(text);
    }
    return seeds;
}

bool ReadJson(Container&, const std::string& text) {
    Json json;
    if (!Accepts<JsonError>([&] { json = Json::Parse(text); })) return false;
    // Values are compared and not texts, because spacing and the spelling of numbers may change on
    // the way.
    Expect(Json::Parse(json.ToText()) == json, "what is written reads as the same");
    JsonNode::ToText(json);
    // Parsed outside Accepts, so a text that Json takes must be taken by JsonNode too.
    for (const JsonNode& child : JsonNode::Parse(text).Children()) {
        child.AsInt();
        child.AsFloat();
        child.AsBool();
        // A child may be a text or an object, for which a refusal to become an int is fine.
        Accepts<JsonError>([&] { Json(child.Value()).As<int>(); });
    }
    return true;
}

// The seeds aim at different branches of the reader: ISO times with an offset and at the last
// second of year 9999, a date with underscores, whole and fractional numbers, a version and a sum.
Texts WordSeeds() {
    return {"2024-03-05T07:41:02.5+03:00",
            "9999-12-31T23:59:59Z",
            "05_03_2024",
            "638774208000000000",
            "-1.5e3",
            "1.40.0",
            "2*(3+4)/7"};
}

// Reads dates, numbers, versions and sums.
bool ReadWord(Container&, const std::string& text) {
    // The ISO form goes first, and only if it fails is "05_03_2024" tried as day, month and year.
    std::optional<DateTime> time = DateTime::FromIso(text);
    if (!time) time = DateTime::FromText(text, "dd_MM_yyyy");
    if (const auto number = ParseInt64(text)) {
        // When FromBinary throws, the assignment doesn't happen and a time found above stays as it
        // was.
        Accepts<std::out_of_range>([&] { time = DateTime::FromBinary(*number); });
        Accepts<std::out_of_range>([&] { DateTime::FromUnixMilliseconds(*number); });
        Accepts<std::out_of_range>([&] { DateTime::FromFileTime(*number); });
        ToStringWithDivision(*number);
    }
    if (time) {
        // Holds for a time from each of the three sources, so FromBinary must not yield one that
        // ToIso can't write readably.
        Expect(DateTime::FromIso(time->ToIso()).has_value(), "a time that is written can be read");
        time->ToText("dd MMMM yyyy HH:mm:ss.fff");
        ShortDateText(*time, "de-DE");
    }
    const std::optional<double> number = ParseDouble(text);
    if (number) {
        // A number such as 1e300 leads far outside the calendar, hence the accepted out_of_range.
        // The formatting below has no such allowance and must manage the same number.
        Accepts<std::out_of_range>([&] { DateTime::Now().AddDays(*number); });
        FormatText("{0:N0} {0:F2} {0:0.#} {1:D2}", {*number, RoundHalfToEven(*number)});
    }
    const bool isVersion = core::VersionsComparer::IsVersion(text);
    if (isVersion) core::VersionsComparer::Compare(text, "1.40.0");
    // One successful reading is enough: "1.40.0" counts as a version even if it is no number.
    return EvaluateExpression(text) || time || number || isVersion;
}

Texts LinkSeeds() {
    return {"https://link.sudoku.example/invite?deep_link_value=addFriend&deep_link_sub1=05QVRDZX",
            "https://content.example/settings/lives%20a_v12.json#top",
            "utm_source=google-play&utm_medium=organic&utm_campaign=spring&gclid=1"};
}

// Reads links, addresses of downloads and the referrer of the store.
bool ReadLink(Container&, const std::string& text) {
    // Decode runs outside Accepts, so each text that IsCode approves has to decode without an
    // exception.
    for (const std::string& code : core::DeepLink(text).Get("deep_link_sub1")) {
        if (social::SocialIDGenerator::IsCode(code)) social::SocialIDGenerator::Decode(code);
    }
    // Checked for the whole input, whether or not it is a link.
    Expect(UrlDecode(UrlEncode(text)) == text, "an encoded text comes back");
    const std::optional<Address> address = Address::Parse(text);
    // A slash, perhaps from a decoded escape, would turn the name into a path through folders.
    if (address) Expect(!address->FileNameWithoutExtension().contains('/'), "a file's name has no folders");
    Accepts<std::exception>([&] { data::UrlRemoteConfig(140).IsAvailableForDownload(text); });
    return !conversion::ParsePlayInstallReferrer(text, {{"gclid", "search"}}, "Organic")
                .MediaSource.empty() ||
           address;
}

// Names in several scripts with an emoji, then markup mixed with placeholders, where {0} becomes
// 21 and {1} the text itself when ReadName formats them.
Texts NameSeeds() {
    return {"Anna Berg", "Lucía_7", "Иван 하늘 空 अनु 😀",
            "<b>{0}</b> <#0:points;point#> <color=#ff0000><size=80%>{1,5}</size></color><nobr>a b</nobr>",
            "<link=terms><u>{0:D2}</u></link><sprite name=hint>"};
}

// Reads players' names, and texts with markup and plural forms into which names are put.
bool ReadName(Container& game, const std::string& text) {
    const bool isAllowed = game.Resolve<social::TextValidator>().ValidateText(text);
    ToUpper(text);
    Utf16Length(text);
    // std::logic_error also covers std::out_of_range and std::invalid_argument, which derive from
    // it.
    Accepts<std::logic_error>([&] {
        // The cast to void lets the lambda leave early while both of its ways out return nothing.
        // Texts with plural cases go on to CaseStringData with the same two arguments; 21 matches
        // ".*" but not "^1$".
        if (!ui::CaseStringData::HasCases(text)) return void(FormatText(text, {21, text}));
        ui::CaseStringData(text, ".*;^1$").GetView({21, text});
    });
    TextLayout layout;
    for (const RichText& rich : {RichText::Plain(text), RichText::WithTags(text)}) {
        layout.SetText(rich, TextStyles::Shared().Find("body"));
        // The size found for a box 200 wide is laid out at that same width.
        layout.Set(layout.SizeThatFits({200, 60}, 12, 30, true), 200, TextLayout::Filling::Even);
        layout.BreaksAWord();
    }
    // The validator alone decides the result; formatting and layout only have to survive the text.
    return isAllowed;
}

// One picture is encoded here and two come from the assets, where value() turns a missing file
// into an error instead of an empty seed.
Texts PictureSeeds() {
    return {EncodePng(Picture(9, 7)), ReadFile("assets/icon.png").value(),
            ReadFile("assets/services/content/postcards/lakes/lakes_0.jpg").value()};
}

bool ReadPicture(Container&, const std::string& bytes) {
    const std::optional<Picture> picture = DecodePicture(bytes);
    // A decoder that reports success with a zero width or height fails here.
    if (picture) Expect(picture->width > 0 && picture->height > 0, "a picture has pixels");
    if (const auto texture = Texture::Preview("download", bytes)) texture->SharpenFor(640, 640);
    return picture.has_value();
}

// The inner scope destroys the store before its files are read, so the seeds hold what it left on
// disk. The first line of a seed names the file that the rest belongs to.
Texts PreferencesSeeds() {
    const std::string folder = Scratch();
    {
        Preferences preferences(folder + "/prefs.db");
        preferences.SetString("points_st_db", "1700");
        preferences.SetInt("hints_db", 3);
        preferences.SetFloat("events_difficulty_modifier", 1.5F);
    }
    return {"prefs.db\n" + ReadFile(folder + "/prefs.db").value(),
            "prefs.db.copy\n" + ReadFile(folder + "/prefs.db.copy").value()};
}

bool ReadPreferences(Container&, const std::string& text) {
    const NamedText file(text);
    const std::string path = Scratch() + "/prefs.db";
    // Any name other than "prefs.db" puts the body into the copy. Scratch has just emptied the
    // folder, so the store finds either the main file or the copy, not both.
    WriteFile(file.name == "prefs.db" ? path : path + ".copy", file.body);
    bool isWhole = false;
    {
        Preferences preferences(path);
        // Asked before the write below; it tells whether a key of the seed came through the
        // damage.
        isWhole = preferences.Has("hints_db");
        preferences.SetInt("new", 1);
    }
    // A second store on the same path must see the value, so it has to have reached the disk even
    // if the old file was unreadable.
    Expect(Preferences(path).GetInt("new") == 1, "new values are kept");
    return isWhole;
}

Texts QueueSeeds() {
    return {R"({"event":"new_session","id":1})"
            "\n"
            R"({"event":"ad_started","user":{"days":4}})"
            "\n"};
}

// Reads the files of the reports that wait to be sent.
bool ReadQueue(Container&, const std::string& text) {
    // The same text is written into three folders before the queue is initialized, so the queue
    // starts with all of them damaged alike.
    const std::string folder = Scratch();
    for (const std::string file : {"/Events/3", "/EventsBackups/3", "/CacheBucket/Events/-1"}) {
        CreateFolder(std::filesystem::path(folder + file).parent_path());
        WriteFile(folder + file, text);
    }
    bi::FuncInternalLogger logger;
    bi::UndeliveredEvents queue(folder, logger);
    queue.SetLimits({.EventsBucketSize = 300, .EventsCacheSize = 600, .BatchSize = 300});
    queue.Initialize();
    // Added after the damaged files, it must still come out in the end.
    queue.MoveToQueue(R"({"event":"newest"})");
    std::string sent;
    // The bound stops a queue that keeps returning the same batch. It grows with the input: an
    // empty text gives two rounds, one for the newest report and one for the empty batch that ends
    // the loop.
    for (std::size_t round = 0; round < 2 * text.size() + 2; ++round) {
        const bi::EventsBatch batch = queue.AddToBatchNextEvents({}, false);
        if (batch.IsEmpty()) break;
        // A batch must be a comma-separated run of whole reports, or the brackets won't make it a
        // JSON array; a broken report that slipped in throws here.
        Json::Parse("[" + batch.text + "]");
        sent += batch.text;
        queue.Delete(batch);
    }
    Expect(sent.contains("newest"), "a report behind the damage is sent");
    return sent.contains("new_session");
}

// Covers what JSON can't hold directly: a time, and a map whose keys are whole numbers and not
// strings. A list entry may also be absent.
struct Note {
    std::string title;
    std::vector<std::optional<DateTime>> times;
    std::map<int, float> shares;

    static void Fields(auto& f) {
        f("title", &Note::title);
        f("times", &Note::times);
        f("shares", &Note::shares);
    }
};

// The order of the fields matters: each is built from those above it, the encryptor from the
// logger and the converters from the serializer and encryptor.
struct Documents {
    bi::FuncInternalLogger logger;
    docstorage::SerializerObjectJson serializer;
    docstorage::EncryptorBase64 encryptor{"any word", logger};
    docstorage::ConverterStorageDataSerialized plain{serializer};
    docstorage::ConverterStorageDataSerializedEncrypted encrypted{serializer, encryptor};
};

Texts DocumentSeeds() {
    const Documents documents;
    const Note note{"first", {DateTime(2025, 3, 12), std::nullopt}, {{1, 0.5F}}};
    return {"plain\n" + *documents.plain.Serialize(note),
            "encrypted\n" + *documents.encrypted.Serialize(note), "value\n638774208000000000"};
}

bool ReadDocument(Container&, const std::string& text) {
    using docstorage::ValueKind;
    const NamedText stored(text);
    const Documents documents;
    if (stored.name == "value") {
        // One Accepts surrounds the whole loop, so the first kind that throws ends it. If Int
        // refuses the text, Float isn't tried, and the result is true only when all five kinds
        // take it.
        return Accepts<std::exception>([&] {
            for (const ValueKind kind :
                 {ValueKind::Int, ValueKind::Float, ValueKind::Bool, ValueKind::Long, ValueKind::DateTime})
                docstorage::ToStoredText(docstorage::FromStoredText(stored.body, kind));
        });
    }
    // Any name but "encrypted" falls back to the plain converter, so a damaged first line still
    // leads to a parse.
    const docstorage::IConverterStorageData& converter =
        stored.name == "encrypted" ? documents.encrypted : documents.plain;
    std::optional<Note> note;
    Accepts<std::runtime_error>([&] { note = converter.Parse<Note>(stored.body); });
    // Outside Accepts, because a note that could be parsed must also be writable.
    if (note) converter.Serialize(*note);
    return note.has_value();
}

}  // namespace

// The functions are passed uncalled, so making the table creates no seeds and touches no files.
std::vector<Reader> TextReaders() {
    return {{"json", JsonSeeds, ReadJson},           {"words", WordSeeds, ReadWord},
            {"links", LinkSeeds, ReadLink},          {"names", NameSeeds, ReadName},
            {"pictures", PictureSeeds, ReadPicture}, {"preferences", PreferencesSeeds, ReadPreferences},
            {"queue", QueueSeeds, ReadQueue},        {"docstorage", DocumentSeeds, ReadDocument}};
}

}  // namespace fuzz
