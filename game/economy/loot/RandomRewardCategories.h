/*
 * Turns configured rows of loot into rewards: an entry struct makes a GamePrizeRewardItem out of
 * one row, and a category struct holds a list of such rows and draws from it. Callers see a
 * category through its base, so GetRandom is the way in; for gold and jewels it goes through
 * DrawFrom, which picks an entry by weight and calls its Reward. Amounts leave here as configured;
 * growth by level is added afterwards in RandomRewardData.
 */
#pragma once
#include "game/economy/loot/RandomRewardCategory.h"

// The five categories, each with its kind of entry.

struct RandomGoldData : RandomRewardCategoryItem {
  RECORD(ItemName, DropWeight, ItemCount)
  int OpenLevel() const override { return 0; }
  // Neither virtual nor declared in the base struct: DrawFrom calls it on the concrete entry type,
  // so an entry type drawn that way must bring its own.
  GamePrizeRewardItem Reward() const { return {.itemCount = ItemCount, .itemType = ShopPanelDataType::Gold}; }
};

struct RandomGoldCategory : RandomRewardCategory<RandomGoldData> {
  RandomRewardCategoryType CategoryType() const override { return RandomRewardCategoryType::Gold; }
  // No entry is held back by level. With weights 3 and 1 the numbers 0 to 2 give the first entry
  // and 3 the second; if all weights are 0, DrawPlace returns -1 and the first entry is taken. An
  // empty list gives no reward.
  std::optional<GamePrizeRewardItem> GetRandom() const override { return DrawFrom(itemList); }
};

struct RandomJewelData : RandomRewardCategoryItem {
  RECORD(ItemName, DropWeight, ItemCount)
  int OpenLevel() const override { return 0; }
  GamePrizeRewardItem Reward() const { return {.itemCount = ItemCount, .itemType = ShopPanelDataType::Jewel}; }
};

struct RandomJewelCategory : RandomRewardCategory<RandomJewelData> {
  RandomRewardCategoryType CategoryType() const override { return RandomRewardCategoryType::Jewel; }
  std::optional<GamePrizeRewardItem> GetRandom() const override { return DrawFrom(itemList); }
};

struct RandomProjectileData : RandomRewardCategoryItem {
  Ref<ProjectileData> Data;
  RECORD(ItemName, DropWeight, Data, ItemCount)
  int OpenLevel() const override;
  GamePrizeRewardItem Reward() const {
    return {.itemCount = ItemCount, .itemType = ShopPanelDataType::TankMode_Projectiles, .projectileData = Data};
  }
};

// Only what the tank's present weapon can fire.
struct RandomProjectileCategory : RandomRewardCategory<RandomProjectileData> {
  RandomRewardCategoryType CategoryType() const override { return RandomRewardCategoryType::Projectile; }
  std::optional<GamePrizeRewardItem> GetRandom() const override;
};

struct RandomSkillData : RandomRewardCategoryItem {
  Ref<TankModeSkillData> Data;
  RECORD(ItemName, DropWeight, Data, ItemCount)
  int OpenLevel() const override;
  GamePrizeRewardItem Reward() const {
    return {.itemCount = ItemCount, .itemType = ShopPanelDataType::TankMode_Skills, .tankModeSkillData = Data};
  }
};

struct RandomSkillCategory : RandomRewardCategory<RandomSkillData> {
  RandomRewardCategoryType CategoryType() const override { return RandomRewardCategoryType::Skill; }
  std::optional<GamePrizeRewardItem> GetRandom() const override;
};

struct RandomTankAdditionalWeaponData : RandomRewardCategoryItem {
  Ref<TankModeSubWeaponData> Data;
  RECORD(ItemName, DropWeight, Data, ItemCount)
  int OpenLevel() const override;
  GamePrizeRewardItem Reward() const {
    // The reward calls this kind TankMode_Equipment, while the categories call it
    // TankAdditionalWeapon.
    return {.itemCount = ItemCount, .itemType = ShopPanelDataType::TankMode_Equipment, .tankModeSubweaponData = Data};
  }
};

struct RandomTankAdditionalWeaponCategory : RandomRewardCategory<RandomTankAdditionalWeaponData> {
  RandomRewardCategoryType CategoryType() const override { return RandomRewardCategoryType::TankAdditionalWeapon; }
  std::optional<GamePrizeRewardItem> GetRandom() const override;
};
