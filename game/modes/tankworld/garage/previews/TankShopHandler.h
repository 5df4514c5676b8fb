/*
 * Declares the shop's keeper of previews: three maps from uid to a copy, and three uids that say
 * which copy of each map is current. The uids follow the selection even when a copy could not be
 * made, so the Current getters can give null and callers have to check. Events and creation both
 * lead to the Respawn methods, which alone change the uids.
 */
#pragma once
#include <map>

#include "game/data/progress/SavedInt.h"
#include "game/modes/tankworld/garage/previews/TankModeTankFacadeShop.h"
#include "runtime/object/Event.h"

enum class CharacterBodyRegion : int;
class Hashtable;
class ShopLoaderSpriteCatapults;
namespace Logic::Shield {
class ShieldBase;
}

// Puts the player's tank together on the shop's stand, and swaps its pieces as the garage announces them.
// Each piece is made once; those not on show wait, inactive.
class TankShopHandler : public Component {
 public:
  Ref<Transform> tankContainer;
  FIELDS(TankShopHandler, Component, tankContainer)

  Event<> CurrentTankChanged;

  static Ref<TankShopHandler> Current() { return current; }
  Ref<TankModeTankFacadeShop> CurrentTank() const { return PreviewOf(tankPreviews, currentTankUid); }
  Ref<TankModeTankWeaponReskinner> CurrentWeapon() const { return PreviewOf(weaponPreviews, currentWeaponUid); }
  Ref<Logic::Shield::ShieldBase> CurrentShield() const { return PreviewOf(shieldPreviews, currentShieldUid); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  template <class T>
  static Ref<T> PreviewOf(const std::map<int, Ref<T>>& previews, int uid) {
    // Looks up without adding: the [] of a map would put in an empty entry, and the map is const
    // here.
    auto found = previews.find(uid);
    return found == previews.end() ? nullptr : found->second;
  }

  void MakeTankPreview(int uid);
  void MakeWeaponPreview(int uid);
  void RespawnTankPreview(int tankUid);
  // Takes a level from 1 up, not the saved upgrade.
  void RespawnWeaponPreview(int weaponUid, int upgrade);
  void RespawnShieldPreview(int shieldUid);
  Ref<ShopLoaderSpriteCatapults> StickmanView() const;

  void OnModuleUpdated(const Hashtable& news);
  void OnTankSelected(const Hashtable& news);
  void OnWeaponSelected(const Hashtable& news);
  void OnShieldSelected(const Hashtable& news);
  void OnPreviewAllClothes(bool afterEquip, CharacterBodyRegion region);
  void OnPreviewClothItem(CharacterBodyRegion region, int index);

  static inline Ref<TankShopHandler> current;

  std::map<int, Ref<TankModeTankFacadeShop>> tankPreviews;
  std::map<int, Ref<TankModeTankWeaponReskinner>> weaponPreviews;
  std::map<int, Ref<Logic::Shield::ShieldBase>> shieldPreviews;
  // Start at NoItem, so the first selection counts as a change.
  int currentTankUid = NoItem, currentWeaponUid = NoItem, currentShieldUid = NoItem;
};
