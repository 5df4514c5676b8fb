#pragma once
#include "runtime/object/Scene.h"
#include "runtime/object/SceneObject.h"

class BonusLevelData;
namespace Logic::Towers {
class Tower;
}

// Brings the spotlight and the lamps into a level. A bonus level lends its own, or none; elsewhere the player has his.
namespace TowerLights {

Ref<BonusLevelData> LendingLevel();  // none, unless such a level is played
Ref<SceneObject> PlaceSpotlight(Vector2 place);
Ref<SceneObject> PlacePassiveLight(Vector2 place);

// Both, at their places on the player's tower.
void PlaceForNight();
void PlaceForFog();

}  // namespace TowerLights

// The active components of a class, without those that are kept from scene to scene.
template <class T>
std::vector<Ref<T>> FindInActiveScene() {
  std::vector<Ref<T>> found = FindAll<T>();
  std::erase_if(found, [](const Ref<T>& each) { return each->object.GetScene() != &Scenes::Active(); });
  return found;
}
