#pragma once
#include "game/core/util/Singleton.h"

// Least form: takes the requests of the buttons; no social service stands behind it.
class FacebookManager : public Singleton<FacebookManager> {
  FIELDS(FacebookManager, Singleton)

 public:
  void Login() {}
  void Logout() {}
  void Invite() {}
  void Share() {}
};
