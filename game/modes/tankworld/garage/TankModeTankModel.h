/*
 * Keeps two kinds of state apart: lists of goods, filled by the Initialize methods, and selections
 * that hold a uid. The current platform, weapon or shield is looked up by that uid at each call,
 * so a new selection counts at once and no second pointer has to be kept in step. Until a list is
 * filled, its look-ups find nothing.
 */
#pragma once
#include "game/modes/tankworld/garage/clothes/TankStickman.h"
#include "game/modes/tankworld/garage/saved/TankPlatform.h"
#include "game/modes/tankworld/garage/saved/TankShield.h"
#include "game/modes/tankworld/garage/saved/TankSkill.h"
#include "game/modes/tankworld/garage/saved/TankSubWeapon.h"
#include "game/modes/tankworld/garage/saved/TankSubWeaponsForPlatform.h"
#include "game/modes/tankworld/garage/saved/TankWeapon.h"

// Declaring the names is enough here, as they appear only inside Ref in parameters; code that
// reads their members needs the full types.
class TankModeShieldData;
class TankModeSkillData;
class TankModeSubWeaponData;
class TankModeWeaponData;

namespace Logic::Global::GameMode {
// The garage: what the player owns for his tank, and what of it he drives with. It reads the saved values once, and
// hands a new player his first platform and weapon. A uid that no good has finds nothing.
class TankModeTankModel {
 public:
  using TankPlatform = TankMode::TankPlatform;
  using TankWeapon = TankMode::TankWeapon;
  using TankShield = GameModes::TankMode::Scripts::Player::Data::Model::TankShield;
  using TankSkill = GameModes::TankMode::Scripts::Player::Data::Model::TankSkill;
  using TankSubWeapon = GameModes::TankMode::Scripts::Player::Data::Model::TankSubWeapon;
  using TankSubWeaponsForPlatform = GameModes::TankMode::Scripts::Player::Data::Model::TankSubWeaponsForPlatform;
  using SelectedElementWithDeequip = GameModes::TankMode::Scripts::Player::Data::Model::SelectedElementWithDeequip;

  // Once each, in this order.
  void Initialize(const std::vector<Ref<TankModeTankData>>& tanksData);
  void InitializeWeapons(const std::vector<Ref<TankModeWeaponData>>& weaponDatas);
  void InitializeShields(const std::vector<Ref<TankModeShieldData>>& shieldDatas);
  void InitializeSubWeapons(const std::vector<Ref<TankModeTankData>>& tanksData,
                            const std::vector<Ref<TankModeSubWeaponData>>& subWeaponDatas);
  void InitializeSkills(const std::vector<Ref<TankModeSkillData>>& skillDatas);
  // Initialize calls this with the default platform's uid. It does nothing if no platform has that
  // uid or if the platform has data already.
  void GiveFirstTankPlatform(int defaultTankUID);
  // The same for the weapon, called by InitializeWeapons.
  void GiveRequiredWeapon(int defaultWeaponId);

  OwnedByUid<TankPlatform> Tanks() const { return ByUid(tanks); }
  // Comes back empty if the selected uid fits no platform, so callers have to test it.
  Owned<TankPlatform> CurrentTank() const { return Tanks()[SelectedTankUid()]; }
  int SelectedTankUid() const { return selectedPlatform.State(); }
  // Passes the uid on without checking that such a platform exists or is owned.
  void SetSelectedTankUid(int uid) { selectedPlatform.SetState(uid); }

  OwnedByUid<TankWeapon> Weapons() const { return ByUid(weapons); }
  Owned<TankWeapon> CurrentWeapon() const { return Weapons()[SelectedWeaponUid()]; }
  int SelectedWeaponUid() const { return selectedWeapon.State(); }
  void SetSelectedWeaponUid(int uid) { selectedWeapon.SetState(uid); }
  int ValidateWeaponUid(int weaponUid) const;  // the first weapon's in place of one that there is not

  OwnedByUid<TankShield> Shields() const { return ByUid(shields); }
  // Having no shield relies on no shield using the uid 999.
  Owned<TankShield> CurrentShield() const { return Shields()[selectedShield.State()]; }
  std::optional<int> SelectedShieldUid() const { return selectedShield.State(); }  // 999 for none
  // Takes an empty optional, unlike the setters for platform and weapon, which need a uid.
  void SetSelectedShieldUid(std::optional<int> uid) { selectedShield.SetState(uid); }

  OwnedByUid<TankSubWeapon> SubWeapons() const { return ByUid(subWeapons); }
  OwnedByUid<TankSubWeaponsForPlatform> SelectedSubWeapons() const { return ByUid(selectedSubWeapons); }
  std::vector<int> SelectedSubWeaponsForCurrentTank() const;  // by slot; below 1 for an empty one

  OwnedByUid<TankSkill> Skills() const { return ByUid(skills); }
  // A reference to the garage's own slots, so callers change the selection directly.
  std::array<SelectedElementWithDeequip, 2>& SelectedSkills() { return selectedSkills; }
  // Null if neither slot holds the skill.
  SelectedElementWithDeequip* SkillSlotWith(int skillUid);  // the first, or none

  TankStickman& WeaponStickman() { return weaponStickman; }

 private:
  // The items are shared pointers: whoever gets one from a look-up works on the same object as the
  // garage.
  std::vector<Owned<TankPlatform>> tanks;
  std::vector<Owned<TankWeapon>> weapons;
  std::vector<Owned<TankShield>> shields;
  std::vector<Owned<TankSubWeapon>> subWeapons;
  std::vector<Owned<TankSkill>> skills;

  // The first string is the prefix that the platforms themselves are made with; weapon, shield and
  // skills below follow the same pattern.
  TankMode::SelectedElement selectedPlatform{"TankPlatform", "Selected"};
  TankMode::SelectedElement selectedWeapon{"TankWeapon", "Selected"};
  SelectedElementWithDeequip selectedShield{"TankShield", "Selected"};
  // One entry for each platform. Platforms that list the same slot uid share the slot object, so a
  // choice made on one shows on the other.
  std::vector<Owned<TankSubWeaponsForPlatform>> selectedSubWeapons;
  // Each slot has a name of its own, which keeps the two choices apart. SkillSlotWith searches
  // them in this order.
  std::array<SelectedElementWithDeequip, 2> selectedSkills{{{"TankSkill", "Selected_1"}, {"TankSkill", "Selected_2"}}};
  TankStickman weaponStickman{0};
};
}  // namespace Logic::Global::GameMode
