#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/files/SafeJsonFile.h"
#include "game/data/records/offers/GameTimer.h"
#include "game/economy/loot/RandomRewardData.h"
#include "game/economy/wheel/FortuneWheelContainer.h"
#include "game/economy/wheel/FortuneWheelRewardChancesData.h"
#include "game/economy/wheel/FortuneWheelSpinType.h"
#include "runtime/object/Event.h"
#include "runtime/time/Routine.h"

class Hashtable;
struct FortuneWheelSaveGameContainer;
namespace Logic::Global::Timers {
class Timer;
}
namespace Model {
enum class CurrencyType : int;
}

// What the sectors of one name are filled from.
struct FortuneWheelRewardPair {
  std::string slotName;
  Ref<FortuneWheelRewardChancesData> chances;
  Ref<RandomRewardData> rewards;
  RECORD(slotName, chances, rewards)
};

// The rules of the wheel of fortune: its prizes, where a spin lands, and what the next one costs. A cycle is a free
// spin, one for an advert or jewels, and a few for gold; it begins anew when the free spin's timer has run out.
class FortuneWheel : public Singleton<FortuneWheel> {
 public:
  static constexpr const char* JackpotSlotName = "Jackpot";
  static inline Event<> rewardsGenerated;

  RandomGoldCategory fallbackRewards;
  std::vector<FortuneWheelRewardPair> rewardPairs;
  std::vector<std::string> slotOrder;
  int defaultGoldSpinPrice = 100, goldIncreasePerSpin = 50, defaultPremiumGoldSpinPrice = 400;
  float goldMultiplierPerLevel = 0.025f;
  int goldPriceRoundValue = 50, defaultJewelSpinPrice = 5, possibleGoldSpins = 3;
  GameTimer freeSpinDelay;
  FIELDS(FortuneWheel, Singleton, fallbackRewards, rewardPairs, slotOrder, defaultGoldSpinPrice, goldIncreasePerSpin,
         defaultPremiumGoldSpinPrice, goldMultiplierPerLevel, goldPriceRoundValue, defaultJewelSpinPrice,
         possibleGoldSpins, freeSpinDelay)

  struct SpinSetup {
    FortuneWheelSpinType type = FortuneWheelSpinType::None;
    int price = 0;
    bool operator==(const SpinSetup&) const = default;
  };
  struct SectorItem {
    std::optional<GamePrizeRewardItem> item;
    int weight = 0;
    std::string slotName;
  };

  static const FortuneWheelContainer& Container() { return Instance().container; }
  static SpinSetup GetCurrentSpinSetup();
  // Only takes the payment: the caller then reports SpinUsed. After an advert, success comes later or never.
  static bool TrySpin(std::function<void()> success);
  static void SpinUsed();
  static void SetSpinState(bool active) { Instance().spinIsActive = active; }
  static void RegenerateRewards() { Instance().GenerateNewRewards(); }
  // Nothing, and -1, when no sector can win.
  static std::optional<FortuneWheelReward> CalculateWinner(const FortuneWheelContainer::List& rewards, int& winIndex,
                                                           bool allowJackpot);
  static void RequestSave(FortuneWheelSaveGameContainer& record);
  static void OverrideSave(const FortuneWheelSaveGameContainer& record);
  static void OnNotificationClicked();

  bool IsAdAvailable() const;
  bool CheckCurrency(Model::CurrencyType type, int price);  // and takes it
  bool CheckAd(std::function<void()> success);
  void GoldSpinUsed();
  void TimerExpired();
  void GenerateNewRewards();
  SectorItem GenerateItem(const std::string& slot) const;

  void OnStart() override { StartRoutine(StartUp()); }

 private:
  Routine StartUp();
  void PrepareSave();
  void LoadRewards();
  void OnTimerCompleted(const Hashtable& args);
  void RestartCycle();
  void SaveCycle() const;
  int GoldPrice() const;
  static Ref<Logic::Global::Timers::Timer> FreeSpinTimer();
  static SafeJsonFile<FortuneWheelContainer::List> JsonFile();

  bool initialized = false, spinIsActive = false;
  FortuneWheelSpinType currentSpinType = FortuneWheelSpinType::None;
  int currentGoldSpinIndex = 0;
  int currentGoldSpinPrice = 0;  // before it grows with the player's level
  FortuneWheelContainer container;
};
