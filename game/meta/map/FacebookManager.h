/*
 * Plain records for people and requests, and a manager whose methods give fixed answers: false,
 * empty or null. Its actions return at once and change nothing, so the screens that use it must
 * work with no person, no friends and no requests.
 */
#pragma once
#include "game/core/util/Singleton.h"

struct FacebookPersonData {
  std::string id, name, avatarURL;
  bool isSilhouette = false, isAvatarLoaded = false, isSelected = false;
};

struct FacebookAppRequestData {
  std::string id, data, message, createdTime, fromId, fromName;
  bool isSelected = false;
};

// Requests are told apart by their ids alone.
struct FacebookAppRequestDataComparer {
  // Serves a hashed container as both equality and hash. Equal ids give equal hashes, even if
  // message or sender differ.
  bool operator()(const FacebookAppRequestData& a, const FacebookAppRequestData& b) const { return a.id == b.id; }
  size_t operator()(const FacebookAppRequestData& request) const { return std::hash<std::string>()(request.id); }
};

class Sprite;

// The game's side of a social network. None stands behind it: nobody is ever signed in, and requests lead nowhere.
class FacebookManager : public Singleton<FacebookManager> {
  FIELDS(FacebookManager, Singleton)

 public:
  INNER_ENUM(AppRequestType, APP_REQUEST_ASK_LIFE, APP_REQUEST_GET_LIFE, APP_REQUEST_INVITE)

  bool isInfoWindowOpen = false;

  std::string GetCurrentAccessToken() const { return ""; }
  bool IsLoggedIn() const { return false; }
  bool IsAppFriendsLoaded() const { return false; }
  bool IsInvitableFriendsLoaded() const { return false; }
  bool IsSelfFBDataLoaded() const { return false; }
  bool IsAppFriendsAvatarsLoaded() const { return false; }
  bool IsInvitableFriendsAvatarsLoaded() const { return false; }
  // An empty optional, which must be tested before the person in it is read.
  std::optional<FacebookPersonData> GetSelfData() const { return {}; }
  std::vector<FacebookPersonData> GetAppFriendsList() const { return {}; }
  std::vector<FacebookPersonData> GetInvitableFriendsList() const { return {}; }
  std::vector<FacebookAppRequestData> GetAllAppRequestsList() const { return {}; }
  // Null whatever the id, so test it before drawing.
  Ref<Sprite> GetAvatarById(const std::string& /*id*/) const { return nullptr; }

  // No callback or event follows these calls; nothing may wait for one.
  void Login() {}
  void Logout() {}
  void Invite() {}
  void Share() {}
  void DeleteRequests(const std::vector<std::string>& /*ids*/) {}
};
