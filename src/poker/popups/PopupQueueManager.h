// Popups that are shown one after the other.
#pragma once

#include "poker/popups/Popup.h"

namespace poker {

// Asked when the request's turn comes: one that is no longer wanted is dropped.
using PopupValidation = std::function<bool()>;

struct PopupRequest {
    std::string type;
    Any params;
    int priority = 0;  // higher ones first, then the earlier
    PopupValidation isValid;
    std::optional<Handler> run;  // called with the params in place of showing a popup
};

// Knows only the popup that it has shown itself: those that are opened at once neither wait for it nor hold it back.
class PopupQueueManager : public Object {
public:
    using Build = std::function<Ref<Popup>(std::string_view, const Any&)>;
    explicit PopupQueueManager(Build build) : build_(std::move(build)) {}

    Ref<PopupRequest> addRequest(std::string_view type, const Any& params = {}, int priority = 0,
                                 const PopupValidation& validation = {});
    Ref<PopupRequest> addExecutableRequest(std::string_view type, const Handler& run, const Any& params,
                                           int priority = 0, const PopupValidation& validation = {});
    void removeRequest(const Ref<PopupRequest>& request);  // a popup that is already shown leaves
    void clearRequests() { pending_.clear(); }
    bool isEmpty() const { return pending_.empty(); }
    bool isInQueue(std::string_view type) const { return getRequestByType(type) != nullptr; }
    bool isAskedFor(std::string_view type) const {  // it waits, loads or is shown
        return isInQueue(type) || (request_ && request_->type == type);
    }
    Ref<PopupRequest> getRequestByType(std::string_view type) const;  // the first that waits

private:
    Ref<PopupRequest> add(const PopupRequest& request);
    void next();
    void serve(const Ref<PopupRequest>& request);
    void onRemoved();

    Build build_;
    std::vector<Ref<PopupRequest>> pending_;
    Ref<PopupRequest> request_;
    Ref<Popup> popup_;
};

}  // namespace poker
