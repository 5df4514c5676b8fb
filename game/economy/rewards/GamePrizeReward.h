/*
 * Offers one general entry for a complete reward item and one entry for each kind of good. The
 * general one checks the item, settles compensation and scaling, and reaches the others through
 * the private Grant. All methods are static and work on the shared inventories, so the class holds
 * no state of its own.
 */
#pragma once
#include "game/economy/rewards/GamePrizeRewardItem.h"

// Puts each kind of reward into its inventory, free of charge. Upgrades only ever rise.
class GamePrizeReward {
 public:
  // The entry that checks record and upgrade. Whoever calls one of the methods below directly
  // skips that, along with the compensation and the multiplier, and must pass a record that isn't
  // null.
  static void ReceiveReward(const GamePrizeRewardItem& rewardItem, bool equip, bool giveGoldIfBought,
                            bool checkMaxValue, float multiplier);

  static void ReceiveGoldReward(int goldAmount);
  static void ReceiveJewelReward(int jewelAmount);
  static void ReceiveTicketsReward(int amount);
  static void ReceiveDecorationsReward(DecorationItemId id);
  static void ReceiveDecorationsBackgroundReward(DecorationTheme theme);

  // For the castle
  static void ReceiveWeaponReward(Ref<WeaponData> data, int upgrade, bool equip, bool checkMaxValue);
  // Goods that are counted take a count instead of an upgrade, and no checkMaxValue, because their
  // handlers don't rank them against what is equipped.
  static void ReceiveProjectileReward(Ref<ProjectileData> data, int count, bool equip);
  static void ReceiveShieldReward(Ref<ShieldData> data, int upgrade, bool equip, bool checkMaxValue);
  static void ReceiveGroundDefenceReward(Ref<GroundDefenceData> data, int count, bool equip);
  static void ReceiveTowerReward(Ref<TowerData> data, int upgrade, bool equip, bool checkMaxValue);
  static void ReceiveTowerWeaponReward(Ref<TowerWeaponData> data, int count, bool equip);
  static void ReceiveClothesReward(Ref<ClothesSetData> set, CharacterBodyRegion region, bool equip, bool checkMaxValue);
  static void ReceiveSkillReward(Ref<SkillData> data, int count, bool equip);
  static void ReceiveTowerSpecialWeaponReward(Ref<TowerSpecialWeaponData> data, int upgrade, bool equip);
  static void ReceiveSpotlightReward(Ref<SpotlightTowerData> data, int upgrade, bool equip);
  static void ReceivePassiveLightReward(Ref<PassiveLightingData> data, int upgrade, bool equip);
  static void ReceivePetReward(Ref<Model::PlayerPetData> data, int upgrade, bool equip);

  // For the tank, in GamePrizeRewardTank.cpp. What the garage doesn't know is passed over.
  static void ReceiveTankModeWeaponReward(Ref<TankModeWeaponData> data, int upgrade, bool equip);
  static void ReceiveTankModeSkillReward(Ref<TankModeSkillData> data, int count, bool equip);
  static void ReceiveTankModeProjectileReward(Ref<ProjectileData> data, int count, bool equip);
  static void Receive(Ref<ClothesSetData> set, CharacterBodyRegion region, bool equip);
  // Pieces are bought one by one, and a count below 1 does nothing. With equip, one piece goes
  // into the first free slot of the selected tank.
  static void Receive(Ref<TankModeSubWeaponData> data, int count, bool equip);
  static void Receive(Ref<TankModeShieldData> data, int upgrade, bool equip);
  // The upgrade is passed on to the tank's modules; the tank itself is only bought.
  static void Receive(Ref<TankModeTankData> data, int upgrade, bool equip);
  static void Receive(Ref<TankModeTankModuleData> data, int upgrade);  // counted from 1

 private:
  // The count has been multiplied already and the item checked, so neither is done again here.
  static void Grant(const GamePrizeRewardItem& item, int scaledCount, bool equip, bool checkMaxValue);
  static void BuyClothes(Ref<ClothesSetData> set, CharacterBodyRegion region, bool autoEquip);
};
