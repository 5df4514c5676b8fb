#include "game/enemies/units/wagons/EnemyGroundCrawlingTank.h"

#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"

namespace Logic::Weapon {

void EnemyGroundCrawlingTank::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  for (const Ref<SceneObject>& light : lightsFx) light->SetActive(false);
  if (fxPositionsProvider && CatapultUpgrade() < fxPositionsProvider->ChildCount()) PlaceLights();
}

void EnemyGroundCrawlingTank::PlaceLights() {
  Ref<Transform> source = fxPositionsProvider->Child(CatapultUpgrade());
  std::vector<Ref<Transform>> places = source->Children();
  if (places.empty()) places.push_back(source);
  for (size_t i = 0; i < std::min(places.size(), lightsFx.size()); i++) {
    lightsFx[i]->SetActive(true);
    lightsFx[i]->transform.SetPosition(places[i]->Position());
    lightsFx[i]->transform.SetLocalScale(places[i]->LocalScale());
  }
}

void EnemyGroundCrawlingTank::WeaponDestroyed() {
  GroundWeaponGeneric::WeaponDestroyed();
  for (const Ref<WeaponPart>& part : brokeWhenDestroyed)
    if (part) part->PartDestroyed(false);
}

void EnemyGroundCrawlingTank::Initialize(TankModeGroundUnitMovingLogic& logic) {
  logic.ObstacleDetectionOffset = 5;
  logic.AddDefaultStates();
}

}  // namespace Logic::Weapon
