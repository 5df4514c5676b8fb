/*
 * Takes the shop's preview calls and holds the stage objects that answer them, from the spotlight
 * to the slots of the ground defences. Calls for a tower, a weapon, its upgrade or a single ground
 * defence end in empty bodies, so they change nothing on the stage. Where a call names goods, most
 * come by index but the tank's platform, weapon and shield by uid, and the two kinds of number
 * must not be mixed.
 */
#pragma once
#include "game/data/progress/SavedInt.h"
#include "runtime/object/Component.h"

// Declared with int as their base, these enums can be passed by value without their enumerators;
// the full definitions must keep the same base or the build stops.
enum class ShopPanelDataType : int;
enum class CharacterBodyRegion : int;
class PassivelightShop;
class ShopLoaderSpriteCatapults;
class SpotlightShop;
class SpriteRenderer;
class TowerShopControl;
namespace Logic::Shield {
class ShieldBase;
}

// Shows on the shop's stage what is selected, bought or equipped. The castle's weapon and tower have no place there.
class ShopPreviewControl : public Component {
 public:
  Ref<TowerShopControl> towerPreviewControl;
  Ref<SceneObject> groundDefenceParent;
  std::vector<Ref<SpriteRenderer>> groundDefenceSlots;
  Ref<SpotlightShop> spotlightPreview;
  Ref<PassivelightShop> passiveLightPreview;
  FIELDS(ShopPreviewControl, Component, towerPreviewControl, groundDefenceParent, groundDefenceSlots, spotlightPreview,
         passiveLightPreview)

  void Initialize();
  void PreviewDefault();
  void OnIAPBought();
  void SetPreviewVisibility(ShopPanelDataType nextType);

  void PreviewTower(int /*index*/, int /*upgrade*/, bool /*initial*/) {}
  void PreviewWeapon(int /*weaponIndex*/, bool /*initial*/) {}
  void PreviewWeaponUpgrade() {}
  void PreviewGroundDefence(int /*index*/) {}
  // Passes -1 as the weapon, the index that TowerShopControl reads as the one equipped in that
  // slot.
  void PreviewTowerWepaons(int towerIndex, int slotIndex) { PreviewTowerWeapons(towerIndex, slotIndex, -1); }
  void PreviewTowerWeapons(int towerIndex, int slotIndex, int weaponIndex);
  void PreviewTowerSpecialWeapon(int towerIndex, int slotIndex, int weaponIndex);
  void PreviewShield(int shieldIndex, bool initial);
  void PreviewAllGroundDefences();

  void PreviewAllClothes(bool afterEquip, CharacterBodyRegion region);
  void PreviewClothItem(CharacterBodyRegion region, int index);
  void PreviewAllClothesInTankMode(bool afterEquip, CharacterBodyRegion region);
  void PreviewClothItemInTankMode(CharacterBodyRegion region, int index);

  void PreviewSpotlight();
  void PreviewSpotlight(int index);
  void PreviewSpotlight(int index, int upgrade);
  void PreviewPassiveLight();
  void PreviewPassiveLight(int index);
  void PreviewPassiveLight(int index, int upgrade);

  void PreviewTankPlatform(int uid);
  void PreviewTankWeapon(int uid);
  void PreviewTankShield(int uid);

 private:
  // Takes the weapon by reference, so one must exist before a shield can be hung on it.
  void HangShield(int shieldIndex, const ShopLoaderSpriteCatapults& weapon);

  std::vector<Ref<ShopLoaderSpriteCatapults>> spawnedWeapons;
  std::vector<Ref<Logic::Shield::ShieldBase>> spawnedShields;
  int lastActiveWeapon = 0;
  int lastActiveShield = NoItem;
};
