#pragma once
#include "game/economy/loot/LootBox.h"
#include "runtime/calendar/DateTime.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/time/Routine.h"

class Subscriptions;

// The chest that a subscriber may take once a day, and the countdown to the next.
class SubscriptionRewards : public Component {
 public:
  static constexpr const char* NextRewardDateSave = "Subscription_NextRewardDate";
  static inline Event<std::string> timerTick;
  static inline Event<> timerExpired, rewardTaken;

  LootBox lootBox;
  FIELDS(SubscriptionRewards, Component, lootBox)

  void StartInitialize(Ref<Subscriptions> owner);
  bool IsInitialized() const { return isInitialized; }
  bool CanTakeReward() const;
  DateTime NextRewardDate() const { return nextRewardDate; }
  void TakeReward();                           // its callers ask CanTakeReward
  void OverrideSave(const std::string& date);  // what is no date counts as now

 private:
  Routine AwaitTrustedTime();
  void CheckRewardTimer();
  void CheckTimer();
  Routine CountDown();
  void ShowChest(const GamePrizeUniqueItemsContainer& loot);
  void SetNextRewardDate(DateTime date);

  Ref<Subscriptions> subscriptions;
  RoutineHandle initialization, countdown;
  bool isInitialized = false;
  DateTime nextRewardDate;
};
