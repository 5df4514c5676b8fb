#pragma once
#include <array>

#include "game/core/util/Singleton.h"
#include "game/data/records/weapon/ProjectileData.h"

namespace Logic::Global {

// The catalogue of projectiles, the player's stock of them, and the two that each of his weapons takes into a level.
// Stones are never counted, and in a slot Stone stands for nothing.
class ProjectileController : public Singleton<ProjectileController> {
 public:
  static constexpr const char* projectilesDataResourcePath = "Projectile data";

  std::string projectileResourcePath = "Prefabs/Projectiles/";
  FIELDS(ProjectileController, Singleton, projectileResourcePath)

  // Each at the place of its type's number.
  std::vector<Ref<ProjectileData>> projectileList;
  std::vector<Ref<SceneObject>> LinkOnObject;  // empty until FillLinkArray

  void OnStart() override;
  void InitializeData();
  void LoadProjectileDataFromPlayerPrefs();
  void LoadWeaponProjectileSlotsFromPlayerPrefs();
  void SaveAllProjectileData();
  // For authors: loads every template, and names the kinds that have no record.
  void FillLinkArray();

  // The catalogue
  Ref<ProjectileData> operator[](ProjectileType type) const { return TypeToData(type); }
  Ref<ProjectileData> TypeToData(ProjectileType type) const;
  int GetTypeIndex(ProjectileType type) const { return TypeToData(type) ? static_cast<int>(type) : -1; }
  ProjectileType GetTypeByIndex(int projectileIndex) const;  // Stone where there is none
  int GetTotalProjectilesCount() const { return static_cast<int>(projectileList.size()); }

  Ref<Sprite> GetSpriteByIndex(int index) const { return projectileList.at(index)->GetProjectileSprite(); }
  std::string GetDescriptionByIndex(int index) const { return projectileList.at(index)->prefabDescription; }
  std::string GetItemNameByIndex(int index) const { return projectileList.at(index)->prefabNameKey; }
  int GetCostByIndex(int index) const { return projectileList.at(index)->GetProjectileCost(); }
  int GetItemOpenLevel(int index) const { return projectileList.at(index)->itemOpenLevel; }
  int GetDamageByIndex(int typeIndex) const;
  int GetCountByIndex(int projectileIndex) const;

  // A kind that is not in the catalogue is reported, and gives nothing or -1.
  Ref<Sprite> GetSpriteByType(ProjectileType type) const;
  int GetCostByType(ProjectileType type) const;
  float GetRechargeByType(ProjectileType type) const;
  int GetCountByType(ProjectileType type) const;
  Ref<SceneObject> GetPrefabInGridByType(ProjectileType type) const;
  Ref<SceneObject> GetPrefabByType(ProjectileType type) const;
  Ref<SceneObject> GetPrefabFromResource(const std::string& prefabName) const;

  // The stock
  void SetProjectileCount(int index, int value);  // without saving, as all that begin with Set
  std::vector<int> GetAllProjectilesCounts() const { return playerProjectileCount; }
  void BuyProjectileByType(ProjectileType type, int value);
  void BuyProjectileByIndex(int index);  // a pack
  // Within a level; this one takes the price itself.
  bool BuyProjectileForCurrentWeaponSlot(int slotIndex);
  void UseProjectile(ProjectileType type);

  // The slots
  void SetProjectileInSlot(int weapon, int slot, ProjectileType type);
  ProjectileType GetProjectileInSlot(int weapon, int slot) const {
    return projectilesInSlotsByWeapon.at(weapon).at(slot);
  }
  ProjectileType GetProjectileInSlotForCurrentWeapon(int slot) const;
  int GetProjectileIndexInSlot(int weaponIndex, int slotIndex) const;  // -1 for an empty one
  std::vector<int> GetAllProjectilesSlots(int slotIndex) const;
  std::vector<int> GetAllSlotsForWeapon(int weaponIndex) const;
  bool CheckProjectileIsEquiped(ProjectileType type) const;
  // Into the first free slot; false when there is none, or the weapon has it already.
  bool EquipProjectile(int weaponIndex, ProjectileType type, bool needSound);
  bool EquipProjectile(int weaponIndex, int typeIndex) {
    return EquipProjectile(weaponIndex, GetTypeByIndex(typeIndex), true);
  }
  // Whether the selected weapon can shoot it at all.
  bool TryEquipProjectile(ProjectileType type, bool needSound);
  void EquipProjectileForCurrentWeapon(ProjectileType type, int slotIndex);
  void ClearSlot(int weaponIndex, int slotIndex) { PutInSlot(weaponIndex, slotIndex, emptySlot); }
  void ClearSlotForCurrentWeapon(int slotIndex) { EquipProjectileForCurrentWeapon(emptySlot, slotIndex); }

  // Restores a saved game.
  void OverwriteProjectileData(const std::vector<int>& first, const std::vector<int>& second,
                               const std::vector<int>& count);

 protected:
  void Initialize() override { FillProjectilesList(); }

 private:
  static constexpr ProjectileType emptySlot{};  // a stone

  void FillProjectilesList();
  Ref<ProjectileData> Wanted(ProjectileType type) const;
  void AddToStock(int index, int amount);
  void SaveCount(int index) const;
  void PutInSlot(int weapon, int slot, ProjectileType type);
  void SaveSlot(int weapon, int slot) const;
  void PayForPack(ProjectileType type, int cost);

  std::vector<std::array<ProjectileType, 2>> projectilesInSlotsByWeapon;
  std::vector<int> playerProjectileCount;
};

}  // namespace Logic::Global
