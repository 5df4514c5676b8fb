#pragma once
#include <map>
#include <vector>

#include "runtime/object/Fields.h"

namespace Model::Savegames {
// The garage and the tank's levels, on their way into or out of a saved game.
class TankmodeSaveGameContainer {
 public:
  struct SkillSave {
    int Upgrade = 0, Count = 0;
    RECORD(Upgrade, Count)
  };
  using SubweaponSave = SkillSave;
  struct SubweaponSelectSave {
    int PlatformUid = 0;
    std::vector<int> WeaponsUid;
    RECORD(PlatformUid, WeaponsUid)
  };

  std::string Tanks, Modules, Weapons, Shields, Skills, Proj, Clothes, TankSubWeapons;  // each a JSON text, by uids
  int SelectedTank = 0, SelectedWeapon = 0, SelectedShield = 0;
  std::vector<int> SelectedSkills;
  std::vector<SubweaponSelectSave> SelectedSubWeapons;
  int lastOpenedLevel = 0;
  std::vector<int> levelStatistics;
  RECORD(Tanks, Modules, Weapons, Shields, Skills, Proj, Clothes, TankSubWeapons, SelectedTank, SelectedWeapon,
         SelectedShield, SelectedSkills, SelectedSubWeapons, lastOpenedLevel, levelStatistics)

  void CollectData();
  void OverwriteData();  // throws when a text can't be read, and has then changed nothing

 private:
  void CollectGoods();
  void CollectSelections();
  void CollectOutfit();
  void ReadTexts();
  void OverwriteTanksAndWeapons() const;
  void OverwriteShields() const;
  void OverwriteSkills() const;
  void OverwriteSubWeapons() const;
  void OverwriteProjectiles() const;
  void OverwriteClothes() const;

  std::map<int, int> tanks, modules, weapons, shields, equippedClothesPerRegion;
  std::map<int, SkillSave> skills;
  std::map<int, SubweaponSave> tankSubWeapons;
  std::map<int, std::vector<int>> selectedProjectilesPerWeapon;
};
}  // namespace Model::Savegames
