#pragma once
#include "game/core/util/Singleton.h"
#include "game/ui/level/notices/UnlockItem.h"

class RedirectToShop;

namespace Logic::Additional {

// Watches what is still closed, and keeps a notice of each thing that a win opens until the player has seen it. The
// lists are made anew in every run, so what was open before gets no notice.
class ShopUnlockMessageManager : public Singleton<ShopUnlockMessageManager> {
  FIELDS(ShopUnlockMessageManager, Singleton)

 public:
  using Items = std::vector<std::shared_ptr<UnlockItem>>;

  bool HasItemsToShow() const;  // for this scene: the tank's levels show the tank's goods, all others the rest
  Items GetItems() const { return itemsToShow; }
  void ShowWindow();

  // The player has seen for himself.
  void WindowClosed(bool forceShow);
  void ItemShowed(ShopPanelDataType dataType, int itemIndex);
  void BonusWindowOpened();
  void PuzzleSceneOpened();
  void TankModeOpened();

  void CheckSecretLevelState();
  void SecretLevelCardsChanged();
  void OnLevelCompleted(int levelIndex, bool isBonus);
  void RecheckPurchases();

  void OnEnabled() override;
  void OnStart() override { StartRoutine(BeginWatching()); }
  void OnDisabled() override;

 private:
  Routine BeginWatching();
  void CheckPurchases();
  void RecheckItems(int levelIndex);
  void CheckPlayerBonusLevels();
  void CheckTankMode();
  void CheckMultiplayerMode();
  void CheckEndlessMode();
  void CheckTankEndlessMode();

  // In ShopUnlockChecks.cpp
  void CheckShopKind(ShopPanelDataType kind);
  void CheckTankArmour();
  template <class Records, class Owns>
  void CheckTankKind(ShopPanelDataType kind, const Records& records, Owns owns);
  void AddShopItem(int index, int openLevel, ShopPanelDataType dataType, bool requireBundle, RedirectToShop redirect);
  void AddTankShopItem(int uid, int openLevel, ShopPanelDataType dataType, bool requireBundle, RedirectToShop redirect,
                       const std::string& name);

  Items items;        // still closed
  Items itemsToShow;  // in the order in which they opened
  bool multiplayerScheduled = false, endlessScheduled = false, tankScheduled = false;
};

}  // namespace Logic::Additional
