#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/Format.h"
#include "ui/localization/Language.h"

namespace ui {

// The game's languages and texts. Every text that a player reads has a key: dotted words in lower case,
// "pause.restart".
//
//  - Its English text stands in the file of its feature, assets/texts/English/ways_out.txt, as one line:
//        pause.restart = Start again
//    with {0} for what is put in, \n for a new line and <#0:points;point#> for a word that depends on {0}.
//    Every other language has the same line in the file of that name in its own folder.
//  - A view names the key beside the label, also in a template that it uses:
//        <Label style="button"/> <LocalizedLabel key="pause.restart"/>
//  - Code that changes such a label holds a `Ref<LocalizedLabel>`: SetKey("pause.go_on"), SetFormat({"12"}).
//  - Settings and components with a text of their own have a `LocalizedString` among their fields.
//  - Everybody else asks `ILocalization`: Get("pause.restart"), GetFormatted("pause.points", {points}).
//
// ./check lists the keys that are used and have no text, in whichever language.
class ILanguageController {
public:
    virtual ~ILanguageController() = default;
    // This is raised after every change.
    virtual engine::Event<>& OnLanguageChange() = 0;
    virtual std::vector<Language> GetLanguagesList() const = 0;
    virtual Language GetActual() const = 0;
    virtual Language GetDefault() const = 0;
    virtual bool IsExist(Language language) const = 0;
    // A language that is not offered changes nothing.
    virtual void SetLanguage(Language language) = 0;
    virtual void ResetLanguage() = 0;
};

// Texts by key, in the current language or another one that is offered. A missing text reads as its key in
// brackets.
class ILocalizationController : public ILanguageController {
public:
    virtual std::string Get(std::string_view key) const = 0;
    virtual std::string Get(std::string_view key, Language language) const = 0;
    virtual std::string GetFormatted(std::string_view key,
                                     const std::vector<engine::FormatValue>& args) const = 0;
    virtual std::string GetFormatted(std::string_view key, Language language,
                                     const std::vector<engine::FormatValue>& args) const = 0;
    virtual bool Has(std::string_view key) const = 0;
};

// Tells which language the player wants.
class IActualLanguageProvider {
public:
    virtual ~IActualLanguageProvider() = default;
    virtual Language GetActualLanguage() const = 0;
    virtual void SetActualLanguage(Language actualLanguage) = 0;
};

class ILocalization : public ILocalizationController, public IActualLanguageProvider {};

}  // namespace ui
