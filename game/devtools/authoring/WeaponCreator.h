#pragma once
#include "runtime/object/SceneObject.h"

// Makes a part of an enemy weapon of each sprite of a drawing.
class WeaponCreator : public Component {
 public:
  std::string weaponAtlasPath = "Sprites/Enemy/Destroyed/Ballista_4/001";
  Ref<Transform> CatapultHolder;
  bool isBoss = false;
  int weaponIndex = 75;  // gives it its own sorting orders
  FIELDS(WeaponCreator, Component, weaponAtlasPath, CatapultHolder, isBoss, weaponIndex)

  void CreateDebris();
  OPERATIONS(Component, CreateDebris)
};
