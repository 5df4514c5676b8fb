#pragma once
#include "runtime/object/SceneObject.h"

// Gives each part of a weapon its debris: the sprites of a drawing whose names begin with the part's, "12_1" for "12".
class WeaponDebrisCreator : public Component {
 public:
  std::string weaponAtlasPath = "Sprites/Enemy/Destroyed/Ballista_4/001";
  Ref<Transform> CatapultHolder, DestroyedHolder;
  FIELDS(WeaponDebrisCreator, Component, weaponAtlasPath, CatapultHolder, DestroyedHolder)

  void CreateDebris();  // all steps
  void DuplicateCatapultHolder();
  void SortDestroyedDebris();
  void FillDestroyedPart();
  OPERATIONS(Component, CreateDebris, DuplicateCatapultHolder, SortDestroyedDebris, FillDestroyedPart)

 private:
  void MarkPlaceOf(Transform& part);
  Ref<Transform> HolderOf(const std::string& pieceName) const;
};
