#pragma once

#include "ui/activities/SelfControlledActivity.h"

namespace ui {

// The base of a screen or dialog that is opened with data of one class:
//
//     struct GiftDialogSettings final : ui::DialogData { int Amount = 0; };
//     class GiftDialog final : public ui::DialogWith<GiftDialogSettings> {
//         void OnData() override { _amount->SetText(std::to_string(Data().Amount)); }
//
// With data of another class, or with none, it logs an error and does not open, so `Data()` is there in every
// hook. Data whose defaults will do says `static constexpr bool IsOptional = true;` and may be left out.
// A screen in the stack that is opened again without data keeps what it has.
template <class T, std::derived_from<SelfControlledActivity> Base>
class WithData : public Base {
public:
    using Settings = T;

    bool CanOpen(const ActivityDataPtr& data) override {
        const bool fits = IsBlank(data.get()) ? IsOptional() || (_data && !this->IsDisposed())
                                              : dynamic_cast<const T*>(data.get()) != nullptr;
        if (!fits) LogWrongData(typeid(T), data.get());
        return fits && Base::CanOpen(data);
    }
    void Init(IActivityView* view, const ActivityDataPtr& data) override {
        _data = nullptr;  // a view from the pool still has that of its last use
        Base::Init(view, data);
    }
    void OnNewData(const ActivityDataPtr& data) override {
        if (_data && IsBlank(data.get())) return this->OnReturn();
        _data = DataAs<T>(data);
        if constexpr (IsOptional()) {
            if (!_data) _data = std::make_shared<T>();
        }
        Base::OnNewData(_data);
    }

protected:
    using Base::Base;

    T& Data() const {
        if (!_data) throw std::logic_error("the screen or dialog has not been given its data yet");
        return *_data;
    }
    // Returns the data as a shared pointer, to keep it or hand it on. It is null before the first opening.
    const std::shared_ptr<T>& SharedData() const { return _data; }

private:
    static constexpr bool IsOptional() {
        return requires { requires T::IsOptional; };
    }

    std::shared_ptr<T> _data;
};

template <class T, class Base = SelfControlledDialog>
using DialogWith = WithData<T, Base>;
template <class T, class Base = SelfControlledScreen>
using ScreenWith = WithData<T, Base>;

}  // namespace ui
