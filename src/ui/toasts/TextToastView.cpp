/*
 * Fills the label from either of two kinds of data, then times the toast by what the label holds,
 * so a translated sentence is measured as it is shown.
 */
#include "ui/toasts/TextToastView.h"

#include "engine/base/Text.h"
#include "ui/localization/ILocalization.h"

namespace ui {

using namespace engine;

void TextToastView::Init(const std::shared_ptr<IToastData>& data) {
    ToastView::Init(data);
    if (const auto* text = dynamic_cast<const ITextToastData*>(data.get())) {
        _text->SetText(text->Text);
    } else if (const auto* info = dynamic_cast<const InfoToastData*>(data.get())) {
        // A type without a key or an icon makes `at` throw, and the toast is then not played.
        _text->SetText(_localization->Get(_infoConfig->Keys().at(info->Info)));
        _icon->SetSprite(_infoIcons.at(info->Info));
    }
}

Task<> TextToastView::Play() {
    return Player().Play(_gameConfig->GetDurationVisibleText(Utf16Length(_text->GetText())));
}

}  // namespace ui
