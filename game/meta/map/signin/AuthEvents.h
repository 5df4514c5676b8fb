/*
 * Helpers by which a window adds or removes one handler for several account events, shows the text
 * of a failure and reports a tap.
 */
#pragma once
#include <initializer_list>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/util/helper/Helper.h"
#include "game/monetisation/GameMessages.h"

// What the sign-in windows share in hearing of the account service.
namespace AuthEvents {
inline constexpr std::initializer_list<GameEventType> failures = {
    GameEventType::ON_AUTH_LOGIN_FAILED, GameEventType::ON_AUTH_LINK_FAILED, GameEventType::ON_AUTH_UNLINK_FAILED};

// To remove a handler, pass the same types, listener and handler as when it was added; a type left
// out the second time is not removed.
template <class Listener>
void Follow(bool listens, std::initializer_list<GameEventType> types, Listener* listener,
            void (Listener::*handler)(const Hashtable&)) {
  for (GameEventType type : types)
    listens ? EventManager::AddListener(type, listener, handler)
            : EventManager::RemoveListener(type, listener, handler);
}

inline void ShowError(const Hashtable& message) {
  // An empty error text brings up no notification.
  if (auto error = message.Get<std::string>("Error"); !error.empty()) Helper::ShowErrorNotification(error, 3);
}

inline void ReportClick(const std::string& provider, const SceneObject& window) {
  GameMessages::SendAnalyticsEvent("Auth_Button_Click", {{"provider", provider}, {"window", window.Name()}});
}
}  // namespace AuthEvents
