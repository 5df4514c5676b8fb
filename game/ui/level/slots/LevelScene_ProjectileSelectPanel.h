#pragma once
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/object/SceneObject.h"

// Least form: it lists nothing yet.
class LevelScene_ProjectileSelectPanel : public Component {
  FIELDS(LevelScene_ProjectileSelectPanel, Component)

 public:
  void InitControlPanel(const std::vector<ProjectileType>& /*available*/, ProjectileType /*defaultProjectile*/) {}
  void ShowPanel() {}
};
