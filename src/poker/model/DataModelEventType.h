// What the data model says when it changes, and how far the login has come.
#pragma once

namespace poker {

namespace DataModelEventType {
// Sent at the end of DataModel::reset(). The properties go back to their first values without
// events of their own, so a listener has to read again whatever it shows.
inline constexpr std::string_view RESET = "reset";
inline constexpr std::string_view CHIPS_UPDATED = "chipsUpdated";
// Carries the new total; the gain travels separately as GlobalEvents::ADD_USERS_XP.
inline constexpr std::string_view POINTS_UPDATED = "pointsUpdated";
inline constexpr std::string_view LEVEL_UPDATED = "levelUpdated";
// Sent before levelUpdated, and only if the player had a level above 0 before. Whoever listens for
// both hears this one first.
inline constexpr std::string_view LEVEL_UP = "levelUp";
inline constexpr std::string_view STATE_UPDATED = "stateUpdated";
inline constexpr std::string_view LIKED = "liked";
// Also sent by the first setting of the flag after a reset, even if the value is the same.
inline constexpr std::string_view USER_STATUS_UPDATED = "guestStatusUpdated";  // a guest or not
inline constexpr std::string_view EVENT_PUB = "eventPub";
inline constexpr std::string_view PROMO_ADDED = "promoAdded";
inline constexpr std::string_view REQUESTS_UPDATED = "requestsUpdated";
inline constexpr std::string_view LEADERBOARD_UPDATED = "leaderboardUpdated";
// A change from 5 to 3 sends -2; a listener that needs the total reads it from the model.
inline constexpr std::string_view SPINS_UPDATED = "spinsUpdated";           // the difference
inline constexpr std::string_view FREE_SPINS_UPDATED = "freeSpinsUpdated";  // the difference
inline constexpr std::string_view MISSION_UPDATED = "missionUpdated";
// Follows missionUpdated when both the old and the new mission exist and their starId differs.
inline constexpr std::string_view MISSION_STAR_CHANGE = "missionStarChange";
inline constexpr std::string_view USER_NAME_UPDATE = "userNameUpdate";
inline constexpr std::string_view USER_PHOTO_UPDATE = "userPhotoUpdate";
inline constexpr std::string_view DAILY_BONUS_UPDATE = "dailyBonusUpdate";
inline constexpr std::string_view UPDATE_USER_STATUS = "updateUserStatus";  // the status tier
inline constexpr std::string_view PROMO_INBOX_UPDATED = "promoInboxUpdated";
inline constexpr std::string_view PROMO_CATCH_UPDATED = "promoCatchUpdated";
inline constexpr std::string_view HANDS_PLAYED_UPDATED = "handsPlayedUpdated";
inline constexpr std::string_view PAY_COUNT_UPDATED = "payCountUpdated";
inline constexpr std::string_view DAILY_EVENT_UPDATED = "dailyEventUpdated";
inline constexpr std::string_view SLOT_EVENT_UPDATED = "slotEventUpdated";
inline constexpr std::string_view STATUS_POINTS_UPDATED = "statusPointsUpdated";
inline constexpr std::string_view GACHA_UPDATED = "gachaUpdated";
inline constexpr std::string_view USER_SOC_ID_UPDATED = "userSocIdUpdated";
// Starts with a capital, unlike the others, so a listener should use the constant: texts of
// different case are not equal.
inline constexpr std::string_view CREATED_UPDATED = "CreatedUpdated";
}  // namespace DataModelEventType

namespace DataModelState {
// First value of DataModel::initState, to which a reset returns.
inline constexpr std::string_view WAITING_AUTH_LOGIN = "WAITING_AUTH_LOGIN";
inline constexpr std::string_view AUTH_LOGIN_COMPLETE = "AUTH_LOGIN_COMPLETE";
inline constexpr std::string_view WAITING_GET_USER_DATA = "WAITING_GET_USER_DATA";
inline constexpr std::string_view GET_USER_DATA_COMPLETE = "GET_USER_DATA_COMPLETE";
inline constexpr std::string_view CRM_ERROR = "CRM_ERROR";
inline constexpr std::string_view WAITING_GL_INITIALIZE = "WAITING_GL_INITIALIZE";
inline constexpr std::string_view GL_INITIALIZED = "GL_INITIALIZED";
inline constexpr std::string_view CONNECTION_ERROR = "CONNECTION_ERROR";
inline constexpr std::string_view SOCKET_ERROR = "SOCKET_ERROR";
}  // namespace DataModelState

}  // namespace poker
