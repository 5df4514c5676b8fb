#pragma once
#include <cstdint>

namespace Model::Savegames {
// When four timers end, as stored dates; 0 for one that is not launched.
struct TimersSaveGameContainer {
  int64_t wheelFortuneCompleteTime = 0, dailyRewardCompleteTime = 0, mainMenuGiftCompleteTime = 0,
          fortuneWheelCompleteTime = 0;

  void CollectData();
  void OverwriteData() const;
};
}  // namespace Model::Savegames
