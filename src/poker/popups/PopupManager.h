// The one way to open a popup: by its id, at once or in its turn.
#pragma once

#include "poker/popups/PopupQueueManager.h"

namespace poker {

// What the ids mean stands in the wire function of each feature (PopupDefinitions.h), what a popup is told in
// PopupParams.h. An id that nobody has defined is reported and opens nothing.
class PopupManager : public Object {
public:
    // At once, on top of what is shown. The popup tells when it is gone: Popup::REMOVED.
    virtual Ref<Popup> openPopup(std::string_view type, const Any& params = {});
    Ref<Popup> openPopupIfNot(std::string_view type, const Any& params = {});

    // When the queued ones before it are gone.
    virtual Ref<PopupRequest> addRequest(std::string_view type, const Any& params = {}, int priority = 0,
                                         const PopupValidation& validation = {});
    PopupQueueManager& queue() { return *queue_; }

    // Guests are asked to sign in first.
    Ref<Popup> openNeedFbLoginPopup(std::string_view type, const Any& params = {});
    void addToQueueNeedFbLoginPopup(std::string_view type, const Any& params = {});

    virtual bool isOpenPopup(std::string_view type = {}) const;  // or any
    virtual void removePopup(std::string_view type);
    void removeAll() { removeAllIfNotList({}); }
    void removeAllIfNot(std::string_view type) { removeAllIfNotList({type}); }
    virtual void removeAllIfNotList(const std::vector<std::string_view>& types);

    // What a popup is told when its opener tells it nothing.
    void setDefaultParams(std::string_view type, const Any& params) { defaults_[std::string(type)] = params; }
    Any defaultParams(std::string_view type) const;

private:
    friend class Popup;
    Ref<Popup> createPopup(std::string_view type, const Any& params);
    bool isGuest() const;
    void remove(const std::function<bool(const Popup&)>& test);

    std::vector<Ref<Popup>> popups_;  // that load, are shown or are on their way out
    std::map<std::string, Any, std::less<>> defaults_;
    const Ref<PopupQueueManager> queue_ =
        make<PopupQueueManager>([this](std::string_view type, const Any& params) { return createPopup(type, params); });
};

}  // namespace poker
