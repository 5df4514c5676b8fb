#pragma once
#include "game/ui/framework/widgets/UIBase.h"

// Least form: it is never open yet.
class UIDailyReward : public UIBase {
  FIELDS(UIDailyReward, UIBase)

 public:
  static inline Ref<UIDailyReward> instance;

  void MultiplierVideoReward(bool) {}
};
