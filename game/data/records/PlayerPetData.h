/*
 * Holds what the shop and the battle need to know of one pet, mostly as tables with a place for
 * each upgrade. After loading, the part sheets get the look of their upgrade; costs are then
 * summed from the table, and Art tells whether drawings come from a bundle or from the packaged
 * game.
 */
#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/core/text/TextKey.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/NoProduct.h"
#include "game/data/records/RecordArt.h"
#include "game/data/records/UpgradeTable.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"

ENUM_AHEAD(ProjectileType)

namespace Model::Enums {
// Declared ahead, so this header doesn't need the list of pets; noPet repeats the value of its
// None.
ENUM_AHEAD(PlayerPetType)
inline constexpr PlayerPetType noPet{999};
}  // namespace Model::Enums

namespace Model {

// A pet that fights beside the tower. Tables have an entry for each upgrade, counted from 0.
class PlayerPetData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  bool isLoadedInBundle = false;
  AssetBundleType bundleType = AssetBundleType::NONE;
  Enums::PlayerPetType PetType = Enums::noPet;
  TextKey nameKey;
  std::vector<TextKey> descriptionKeys;
  std::vector<SpritePath> petIcons;
  std::vector<float> shopAttackValue, shopDefenceValue;
  int opensAtLevel = 0;
  int purchaseCost = 0;
  std::vector<int> upgradeCosts;  // as many as there are upgrades; -1 is no price
  // A sheet without '@' gets the look of its place in OnLoaded, and an empty destroyedParts is
  // filled from fullParts: "Pet" at place 2 becomes "Pet@2", destroyed "Pet@2x".
  std::vector<std::string> fullParts, destroyedParts;
  std::vector<float> hpMultipliers;
  std::vector<float> shootSpeedPerLevel;
  std::vector<WeaponPartMaterial> partsMaterialPerLevel;
  std::vector<ProjectileType> specialProjectiles;
  TemplateIn<"PlayerPets/Game/"> ingamePrefabPath;
  TemplateIn<"PlayerPets/Shop/"> shopPrefabPath;
  FIELDS(PlayerPetData, Asset, isIAPPurchase, purchaseType, isLoadedInBundle, bundleType, PetType, nameKey,
         descriptionKeys, petIcons, shopAttackValue, shopDefenceValue, opensAtLevel, purchaseCost, upgradeCosts,
         fullParts, destroyedParts, hpMultipliers, shootSpeedPerLevel, partsMaterialPerLevel, specialProjectiles,
         ingamePrefabPath, shopPrefabPath)

  void OnLoaded() override { SpriteSheet::GiveLooks(fullParts, destroyedParts); }

  // The sum of all steps up to this upgrade, not the price of the last one: with costs 100, -1,
  // 300, upgrade 3 comes to 400 and upgrade 0 to 0.
  int GetCostToTargetUpgrade(int upgrade) const { return CostToUpgrade(upgradeCosts, upgrade); }
  RecordArt Art() const { return {isLoadedInBundle, bundleType}; }
};

}  // namespace Model
