// Questions that the device asks in an alert of its own. Their popups have nothing to show; they bring the sounds and
// their turn in the queue.
#pragma once

#include "platform/display/Container.h"
#include "poker/assets/HDModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/table/RateUsService.h"

namespace poker {

class NativeAlertMediator : public PopupOf<display::Container> {
public:
    void init() override;

protected:
    // The texts and the analytics events of a question begin with its name.
    NativeAlertMediator(std::string_view name, std::string_view messageKey) : name_(name), messageKey_(messageKey) {}
    virtual void onYes() = 0;  // the popup is closed by then

private:
    std::string named(std::string_view ending) const { return name_ + std::string(ending); }
    void track(std::string_view ending) const;
    void refuse();
    void accept();

    const std::string name_, messageKey_;
};

class RateUsMediator : public NativeAlertMediator {
public:
    RateUsMediator() : NativeAlertMediator("rate_us", "rate_us_message_for_gplay") {}

protected:
    void onYes() override { inject<RateUsService>()->rate(); }
};

class HDUpdateMediator : public NativeAlertMediator {
public:
    HDUpdateMediator() : NativeAlertMediator("hd_update", "hd_update_text") {}
    void init() override;

protected:
    void onYes() override;  // the next start fetches the finer pictures

private:
    Inject<HDModel> hdModel_;
};

}  // namespace poker
