/*
 * Fills the dialog of a collected postcard and carries out its two actions. Both start from the
 * encoded bytes of the shown picture, which Jpeg reads from the texture: sharing writes them as a
 * PNG file and hands it over with a link, while saving passes them on as they are. Each tap is
 * reported to the analytics first, whether or not the action succeeds.
 */
#include "features/collections/postcards/screens/PostcardsTrophyDialog.h"

#include "core/device/ApplicationConfig.h"
#include "core/links/IDeepLinksGenerator.h"
#include "core/time/DateTimeLocalize.h"
#include "data/internet/IInternetManager.h"
#include "engine/async/Background.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/RunFolder.h"
#include "engine/render/Sprite.h"
#include "engine/render/Texture.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/postcards/record/PostcardsAnalytics.h"
#include "sdk/system/SystemActions.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/toasts/InfoToasts.h"

namespace postcards {

void PostcardsTrophyDialog::OnData() {
    _postcard->SetSprite(Data().Postcard);
    _title->SetText(
        _titleFormat.GetFormatted({_dates->DayOfMonth(Data().ReceiveDate), Data().ReceiveDate.Year()}));
}

void PostcardsTrophyDialog::OnWillShow() {
    _shareButton->OnClickEvent.Subscribe(Showing(), [this] { Share(); });
    _downloadButton->OnClickEvent.Subscribe(Showing(), [this] { Download(); });
}

// Returns a reference into the texture, so the postcard must be set and must stay loaded while the
// bytes are read.
const std::string& PostcardsTrophyDialog::Jpeg() const {
    return Data().Postcard->SourceTexture()->Encoded();
}

void PostcardsTrophyDialog::Share() {
    _analytics->GetEvent<PostcardTrophyDialogAnalyticEvent>().Share();
    Start(ShareAsync());
}

engine::Task<> PostcardsTrophyDialog::ShareAsync() {
    // Inactive until the end, as a second share would write to the same file. The catch below lets
    // the failures it handles reach the line that turns the button on again.
    _shareButton->IsActive = false;
    try {
        const std::string link = co_await _links->Build()
                                     .WithTopic("share_postcard")
                                     .WithParameter(std::to_string(Data().PostcardIndex))
                                     .Build();
        if (!link.empty()) {
            const std::string path = engine::JoinName(_folder->Data(), "Image.png");
            // The bytes are copied into the task, so the work in the background does not depend on
            // the dialog's data. A picture that cannot be decoded makes value() throw, which ends
            // in the catch.
            co_await engine::InBackground([path, jpeg = Jpeg()] {
                engine::WriteFile(path, EncodePng(engine::DecodePicture(jpeg).value()));
            });
            _system->ShareFile(path, _shareText.Value() + " " + link);
        }
    } catch (const std::exception&) {
        engine::LogException(std::current_exception(), "the postcard was not shared");
    }
    _shareButton->IsActive = true;
}

void PostcardsTrophyDialog::Download() {
    _analytics->GetEvent<PostcardTrophyDialogAnalyticEvent>().Download();
    if (ui::RequireConnection(*_internet, *_toasts)) Start(SaveToGallery());
}

engine::Task<> PostcardsTrophyDialog::SaveToGallery() {
    // Day 5 of month 3 gives "Postcard-05-03-" and then the year. Postcards received on the same
    // day share a name.
    const std::string name = "Postcard-" + Data().ReceiveDate.ToText("dd-MM-yyyy") + ".jpg";
    const bool isPermitted = co_await _system->SaveToGallery(Jpeg(), _application->DisplayName, name).Wait();
    // Without permission the dialog stays silent.
    if (isPermitted) _toasts->Enqueue(ui::TextToastData::CreateToast(_savedText));
}

}  // namespace postcards
