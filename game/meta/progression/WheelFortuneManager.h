#pragma once
#include "game/core/util/Singleton.h"
#include "game/economy/wheel/classic/WheelFortunePrizeType.h"

class Sprite;
class WheelFortuneData;

// One cell of the wheel as it is shown.
struct WheelFortunePrizeContainer {
  Ref<Sprite> spritePrize;
  std::string textPrize;
  WheelFortuneSectorPrize prizeType;
};

// What the windows of the wheel of fortune share.
class WheelFortuneManager : public Singleton<WheelFortuneManager> {
  FIELDS(WheelFortuneManager, Singleton)

 public:
  Ref<WheelFortuneData> wheelFortuneData;
  std::vector<WheelFortunePrizeContainer> prizes;
  bool isWheelFortuneOpen = false;
  int numberSpin = 0;
  bool TwistReward = false;

  void ClearPrizes();
  // Only the saved count, as when progress is restored.
  void SetNumberSpin(int spins);
  Ref<WheelFortuneData> LoadWheelFortuneData();
  // Brings the wheel up in the main menu, once in a run of the game.
  void TryScheduleWindow();

 private:
  bool TryOpenWindowNow();

  bool forceOpenWindow = false;
};
