/*
 * Shows either a given text or the sentence and picture that belong to an `InfoType`. `Init` tells
 * the two apart by the class of the data and must run before `Play`, which takes its duration from
 * the label's text.
 */
#pragma once

#include <map>

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/toasts/InfoToasts.h"
#include "ui/toasts/ToastView.h"

namespace ui {

class ILocalization;

// A toast with one sentence, which stays long enough to be read.
class TextToastView final : public ToastView {
public:
    static void Fields(auto& f) {
        ToastView::Fields(f);
        f("_text", &TextToastView::_text);
        f("_icon", &TextToastView::_icon);
        f("_infoIcons", &TextToastView::_infoIcons);
        f.Inject(&TextToastView::_infoConfig, &TextToastView::_gameConfig, &TextToastView::_localization);
    }

    void Init(const std::shared_ptr<IToastData>& data) override;
    engine::Task<> Play() override;

private:
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::Image> _icon;
    // Looked up with `at`, so each type that is shown needs an entry.
    std::map<InfoType, std::shared_ptr<const engine::Sprite>> _infoIcons;
    // The injected objects are not owned, and must be set before `Init` and `Play` use them.
    const InfoTypesLocalizationConfig* _infoConfig = nullptr;
    const CommonGameConfig* _gameConfig = nullptr;
    const ILocalization* _localization = nullptr;
};

}  // namespace ui
