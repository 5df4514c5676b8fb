#pragma once
#include <functional>
#include <string>

#include "game/data/records/ShopPanelDataType.h"

namespace Logic::Additional {

// The notice that something has opened, and what a tap on it does.
class UnlockItem {
 public:
  using Action = std::function<void()>;
  virtual ~UnlockItem() = default;

  std::string GroupId;         // which view shows it
  Action ShowAction;           // run when it is shown; may be empty
  bool RequireBundle = false;  // it is dropped while the player's bundle is not loaded

  Action ClickAction() const;  // reports the tap, too
  void SetClickAction(Action action) { clickAction = std::move(action); }

  virtual std::string ToString() const { return "Logic.Additional.UnlockItem"; }
  virtual bool IsUnlocked(int /*levelIndex*/) const { return true; }
  virtual bool IsPurchased() const { return false; }

 private:
  Action clickAction;
};

class ShopUnlockItem : public UnlockItem {
 public:
  ShopPanelDataType DataType = ShopPanelDataType::Weapons;
  int ItemIndex = 0;
  int OpenLevel = 0;  // the index of the day whose win opens it

  std::string ToString() const override { return ToText(DataType); }
  bool IsUnlocked(int levelIndex) const override;
  bool IsPurchased() const override;
};

class TankShopUnlockItem : public UnlockItem {
 public:
  ShopPanelDataType DataType = ShopPanelDataType::TankMode_Weapons;
  int ItemIndex = 0;  // its uid
  int OpenLevel = 0;  // the index of the tank level whose win opens it
  std::string ItemName;

  std::string ToString() const override;
  bool IsUnlocked(int levelIndex) const override;
  bool IsPurchased() const override;
};

// Each land of 90 days has nine bonus levels, which open by the stars won in it.
class BonusUnlockItem : public UnlockItem {
 public:
  int LevelIndex = 0;
  int StarCount = 0;

  static int StarsNeededFor(int bonusIndex);
  static bool AreStarsEnoughFor(int bonusIndex);

  std::string ToString() const override { return "Logic.Additional.BonusUnlockItem"; }
  bool IsUnlocked(int levelIndex) const override;
};

class SecretUnlockItem : public UnlockItem {
 public:
  std::string ToString() const override { return "Logic.Additional.SecretUnlockItem"; }
  bool IsUnlocked(int levelIndex) const override;
};

class TankModeUnlockItem : public UnlockItem {
 public:
  std::string ToString() const override { return "Logic.Additional.TankModeUnlockItem"; }
  bool IsUnlocked(int levelIndex) const override;
};

}  // namespace Logic::Additional
