#pragma once
#include "game/core/util/Singleton.h"

// The leaderboards of the iOS build.
class ZELK_LeaderBoard : public Singleton<ZELK_LeaderBoard> {
  FIELDS(ZELK_LeaderBoard, Singleton)

 public:
  void AuthenticateUser();
  void Show_LeaderBoard() const;
};
