#pragma once
#include "runtime/object/SceneObject.h"

enum class ProjectileType : int;
class LevelScene_ProjectileSelectPanelSlot;
namespace Logic::Global {
class LevelProjectileControll;
}

// Lists the projectiles that the player has for his weapon, so that he can take another into a slot during a level.
class LevelScene_ProjectileSelectPanel : public Component {
 public:
  Ref<Logic::Global::LevelProjectileControll> projectileControl;
  std::vector<Ref<LevelScene_ProjectileSelectPanelSlot>> projectileSelectList;
  Ref<SceneObject> opener;  // the button that leads here
  FIELDS(LevelScene_ProjectileSelectPanel, Component, projectileControl, projectileSelectList, opener)

  void InitControlPanel(const std::vector<ProjectileType>& availableProjectiles, ProjectileType defaultProjectile);
  void ShowPanel();
  static std::string SetCount(ProjectileType type);
  void SetProjectileInSlot(int index);

 private:
  std::vector<ProjectileType> typesList;  // of the entries that are shown
};
