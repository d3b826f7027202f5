#pragma once

#include <map>

#include "engine/base/SubOwner.h"
#include "features/collections/postcards/PostcardsLoader.h"
#include "features/collections/postcards/record/PostcardsTrophyProvider.h"
#include "features/collections/trophies/TrophiesTab.h"
#include "ui/kit/buttons/BaseButton.h"

namespace engine {
class Image;
}
namespace ui {
class IDialogsManager;
}

namespace postcards {

// A collected postcard among the trophies. Once it has its picture, a tap shows it in full.
class PostcardsEventTrophy final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_picture", &PostcardsEventTrophy::_picture);
        f("_dateView", &PostcardsEventTrophy::_dateView);
        f.Inject(&PostcardsEventTrophy::_dialogs);
    }

    void Setup(int postcardIndex, engine::DateTime date);
    // Without a picture the plain background of the frame shows.
    void SetSprite(data::SpriteFile picture);

    bool ValidateClick() override;
    void OnClick() override;

private:
    engine::Ref<engine::Image> _picture;
    engine::Ref<trophies::TrophyDateView> _dateView;
    ui::IDialogsManager* _dialogs = nullptr;

    int _postcardIndex = -1;
    engine::DateTime _receiveDate;
};

class PostcardsRow final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_shadow", &PostcardsRow::_shadow);
    }

    // Shows the shadow that the heading of a year casts on the row below.
    void ShowShadow(bool isShown) { _shadow->SetActive(isShown); }

private:
    engine::Ref<engine::Node> _shadow;
};

// Lists the collected postcards. It holds their pictures while it is shown and a little longer, in case the
// player comes back.
class PostcardsEventTrophiesTab final
    : public trophies::TrophiesTabBase<PostcardsTrophyData, PostcardsEventTrophy> {
public:
    static constexpr double ReleaseDelay = 30;  // seconds

    static void Fields(auto& f) {
        TrophiesTab::Fields(f);
        f.Inject(&PostcardsEventTrophiesTab::_provider, &PostcardsEventTrophiesTab::_loader);
    }

private:
    std::vector<PostcardsTrophyData> GetTrophies() const override { return _provider->GetTypedTrophies(); }
    engine::Task<> SetupTrophies(std::vector<PostcardsTrophyData> postcards) override;
    void SetupTrophy(PostcardsEventTrophy& view, const PostcardsTrophyData& trophy,
                     engine::DateTime date) override;
    engine::Node& CreateRow(bool isNewYear) override;
    void WhenDisabled() override;

    engine::Task<> LoadSprite(engine::Ref<PostcardsEventTrophy> view, int postcard);
    engine::Task<> ReleaseLater();

    PostcardsTrophyProvider* _provider = nullptr;
    PostcardsLoader* _loader = nullptr;

    std::map<int, HeldPicture> _pictures;      // by postcard
    std::optional<engine::SubOwner> _release;  // is there while their release is pending
};

}  // namespace postcards
