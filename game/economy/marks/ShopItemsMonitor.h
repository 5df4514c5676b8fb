#pragma once

#include "game/core/util/Singleton.h"
#include "game/data/files/SafeJsonFile.h"
#include "game/economy/marks/ShopMonitorContainer.h"
#include "runtime/time/Tween.h"

// Knows which goods are new: open, and neither owned nor looked at. Of each kind the first one carries the mark.
// Until it has read its file nothing is new, and it takes note of nothing.
class ShopItemsMonitor : public Singleton<ShopItemsMonitor> {
 public:
  using Kind = ShopPanelDataType;
  static inline Event<std::optional<Kind>> onItemStateChanged;  // without a kind, any may have changed

  std::vector<Kind> ItemsToCheck{Kind::TankMode_Weapons, Kind::TankMode_Skills, Kind::TankMode_Armour,
                                 Kind::TankMode_Shields, Kind::TankMode_Tank};
  float saveTweenDelay = 2;
  FIELDS(ShopItemsMonitor, Singleton, ItemsToCheck, saveTweenDelay)

  static void ItemShowed(Kind kind, int index);
  static void RefreshContainers(Kind kind);
  static bool HasAnyNonShowed() { return IsReady() && instance->container.HasAnyNonShowed(); }
  static bool HasAnyNonShowed(Kind kind) { return IsReady() && instance->container.HasAnyNonShowed(kind); }
  static bool IsNonShowed(Kind kind, int index);  // whether this one carries the mark
  static void OnSaveGameLoaded();

  void OnStart() override { StartRoutine(Load()); }

 private:
  static bool IsReady() { return instance && instance->isInitialized; }

  Routine Load();
  void Save(float delay);
  void OnLevelCompleted(int index, bool isBonus);
  void OnBundleUpdated();
  void CheckAllContainers();
  void CheckContainer(Kind kind);
  void CheckFreeGift();

  ShopMonitorContainer container;
  std::map<Kind, int> targetItems;
  std::optional<SafeJsonFile<ShopMonitorContainer>> file;
  Tween pendingSave;
  bool playerBundleLoaded = false;
  bool isInitialized = false;
};
