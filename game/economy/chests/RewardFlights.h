#pragma once
#include "game/economy/display/RewardData.h"
#include "game/ui/framework/windows/AWindowBase.h"

class RewardCards;

// How every window of cards ends: each reward flies to its counter, while the number on its card runs down.
class RewardFlights {
 public:
  static RewardSoundEffect ChooseSound(const std::vector<RewardData>& rewards);
  // An error is logged, so that the window still closes.
  static void Start(AWindowBase& window, const RewardCards& cards, const RewardSoundEffect& sound);
  static void End(AWindowBase& window, const RewardSoundEffect& sound);  // and hides the window
};
