/*
 * Fills the trophies tab with won postcards and loads their pictures one by one while the views
 * already stand. Loaded pictures are kept in _pictures by postcard number, so a view set up later
 * can take them at once. When the tab is disabled a delayed release starts, and setting up the
 * trophies again before it ends calls it off.
 */
#include "features/collections/postcards/screens/PostcardsEventTrophiesTab.h"

#include "engine/ui/Image.h"
#include "features/collections/postcards/screens/PostcardsTrophyDialog.h"
#include "ui/activities/IDialogsManager.h"

namespace postcards {

void PostcardsEventTrophy::Setup(int postcardIndex, engine::DateTime date) {
    _postcardIndex = postcardIndex;
    _receiveDate = date;
    _dateView->SetDate(date);
}

void PostcardsEventTrophy::SetSprite(data::SpriteFile picture) {
    // Tested before the next line moves the pointer away and leaves it empty.
    _picture->GetNode().SetActive(picture != nullptr);
    _picture->SetSprite(std::move(picture));
}

bool PostcardsEventTrophy::ValidateClick() {
    // Until its picture has arrived a trophy cannot be clicked, as OnClick hands that picture to
    // the dialog.
    return _picture->GetSprite() != nullptr;
}

void PostcardsEventTrophy::OnClick() {
    PostcardsTrophyDialog::Settings settings;
    settings.Postcard = _picture->GetSprite();
    settings.PostcardIndex = _postcardIndex;
    settings.ReceiveDate = _receiveDate;
    _dialogs->Open<PostcardsTrophyDialog>(std::move(settings));
}

engine::Task<> PostcardsEventTrophiesTab::SetupTrophies(std::vector<PostcardsTrophyData> postcards) {
    // Calls off a pending release, which could otherwise clear the pictures while they are being
    // loaded.
    _release.reset();
    // The old pictures are held until the new ones are taken, so that what is still in memory is not read
    // again.
    const auto earlier = std::exchange(_pictures, {});
    // The wait keeps `earlier` alive in this task until the base has finished; returning the
    // base's task directly would drop the old pictures too soon.
    co_await TrophiesTabBase::SetupTrophies(std::move(postcards));
}

void PostcardsEventTrophiesTab::SetupTrophy(PostcardsEventTrophy& view, const PostcardsTrophyData& trophy,
                                            engine::DateTime date) {
    view.Setup(trophy.Postcard(), date);
    // Not awaited, so a slow picture does not hold up the other trophies.
    Start(LoadSprite(&view, trophy.Postcard()));
}

engine::Node& PostcardsEventTrophiesTab::CreateRow(bool isNewYear) {
    engine::Node& row = TrophiesTab::CreateRow(isNewYear);
    row.Find<PostcardsRow>()->ShowShadow(isNewYear);
    return row;
}

engine::Task<> PostcardsEventTrophiesTab::LoadSprite(engine::Ref<PostcardsEventTrophy> view, int postcard) {
    if (const auto held = _pictures.find(postcard); held != _pictures.end())
        co_return view->SetSprite(held->second.Sprite());
    // Clears what a view may still show from before, and blocks clicks during the load.
    view->SetSprite(nullptr);
    HeldPicture picture = co_await _loader->Load(postcard);
    // The view may have gone during the wait, so it is tested again. Its sprite is taken before
    // the next line moves the picture.
    if (view) view->SetSprite(picture.Sprite());
    // Kept if the view is still there or a pending release will clear it later. With neither, the
    // picture is dropped at the end of this task.
    if (picture && (view || _release)) _pictures[postcard] = std::move(picture);
}

void PostcardsEventTrophiesTab::WhenDisabled() {
    TrophiesTab::WhenDisabled();
    // A new owner replaces an earlier one, so the delay starts from the beginning.
    _release.emplace(*this).Start(ReleaseLater());
}

engine::Task<> PostcardsEventTrophiesTab::ReleaseLater() {
    co_await engine::Delay(ReleaseDelay);
    _pictures.clear();
    // Marks the release as no longer pending, which LoadSprite reads from _release.
    _release.reset();
}

}  // namespace postcards
