/*
 * Declares the dialog of one collected postcard and the data it is opened with. The caller
 * supplies the picture, the index and the date; OnData puts them on show, and the buttons read the
 * same data again when tapped. Sharing and saving run as tasks of the dialog, with the outside
 * work left to the injected services.
 */
#pragma once

#include "data/files/WebFileRequestResult.h"
#include "engine/async/Task.h"
#include "engine/base/DateTime.h"
#include "ui/activities/WithData.h"
#include "ui/localization/LocalizedString.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class ApplicationConfig;
class IDateTimeLocalize;
class IDeepLinksGenerator;
}  // namespace core
namespace data {
class IInternetManager;
}
namespace engine {
class Image;
class Label;
class RunFolder;
}  // namespace engine
namespace sdk {
class ISystemActions;
}
namespace ui {
class BaseButton;
class IToastsManager;
}  // namespace ui

namespace postcards {

struct PostcardsTrophyDialogSettings final : ui::DialogData {
    // Must be set: the dialog shows this sprite and also takes the bytes to share or save from its
    // texture.
    data::SpriteFile Postcard;
    // Goes into the shared link as its parameter. The -1 marks an index that has not been given.
    int PostcardIndex = -1;
    // Used twice, for the day and year in the title and for the name of the saved file.
    engine::DateTime ReceiveDate;
};

// Shows a collected postcard over the whole screen, to share it or to save it to the gallery.
class PostcardsTrophyDialog final : public ui::DialogWith<PostcardsTrophyDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_title", &PostcardsTrophyDialog::_title);
        f("_postcard", &PostcardsTrophyDialog::_postcard);
        f("_shareButton", &PostcardsTrophyDialog::_shareButton);
        f("_downloadButton", &PostcardsTrophyDialog::_downloadButton);
        f("_titleFormat", &PostcardsTrophyDialog::_titleFormat);
        f("_shareText", &PostcardsTrophyDialog::_shareText);
        f("_savedText", &PostcardsTrophyDialog::_savedText);
        // These members are filled by injection directly, so the dialog needs no Construct. Each
        // is null before that.
        f.Inject(&PostcardsTrophyDialog::_dates, &PostcardsTrophyDialog::_links,
                 &PostcardsTrophyDialog::_internet, &PostcardsTrophyDialog::_toasts,
                 &PostcardsTrophyDialog::_analytics, &PostcardsTrophyDialog::_system,
                 &PostcardsTrophyDialog::_folder, &PostcardsTrophyDialog::_application);
    }

    void OnWillShow() override;

private:
    void OnData() override;
    void Share();
    engine::Task<> ShareAsync();
    void Download();
    engine::Task<> SaveToGallery();
    // The reference is valid only as long as the texture behind the sprite, so a task that
    // outlasts the call should take a copy.
    const std::string& Jpeg() const;

    engine::Ref<engine::Label> _title;
    engine::Ref<engine::Image> _postcard;
    engine::Ref<ui::BaseButton> _shareButton;
    engine::Ref<ui::BaseButton> _downloadButton;
    // Receives two values in this order: the day with its month, then the year.
    ui::LocalizedString _titleFormat;
    ui::LocalizedString _shareText;
    ui::LocalizedString _savedText;

    const core::IDateTimeLocalize* _dates = nullptr;
    core::IDeepLinksGenerator* _links = nullptr;
    data::IInternetManager* _internet = nullptr;
    ui::IToastsManager* _toasts = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    sdk::ISystemActions* _system = nullptr;
    // The picture is written to this folder before it is shared.
    const engine::RunFolder* _folder = nullptr;
    const core::ApplicationConfig* _application = nullptr;
};

}  // namespace postcards
