/*
 * Adds to a lane wagon the lights that belong to its upgrade and a set of parts that break along
 * with it. SpawnWeapon darkens all lights first and then lets PlaceLights switch on those that
 * have a place.
 */
#include "game/enemies/units/wagons/LaneWagon.h"
#include "game/modes/tank/enemies/ground/ITankModeGroundUnitMovingLogic.h"
#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"

namespace Logic::Weapon {

// A long, low crawler. Each upgrade has its lights in other places.
class EnemyGroundCrawlingTank : public LaneWagon, public ITankModeGroundUnitMovingLogicStateMachineInitializer {
 public:
  std::vector<Ref<WeaponPart>> brokeWhenDestroyed;
  std::vector<Ref<SceneObject>> lightsFx;
  Ref<Transform> fxPositionsProvider;  // a child for each upgrade: the place of one light, or the parent of several
  FIELDS(EnemyGroundCrawlingTank, LaneWagon, brokeWhenDestroyed, lightsFx, fxPositionsProvider)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void Initialize(TankModeGroundUnitMovingLogic& logic) override;
  // Needs a crew of at least one, for front() of an empty list is undefined.
  Ref<Character::CharacterBase> Char() const { return weaponCharacters.front(); }

 private:
  void PlaceLights();
};

void EnemyGroundCrawlingTank::SpawnWeapon() {
  LaneWagon::SpawnWeapon();
  for (const Ref<SceneObject>& light : lightsFx) light->SetActive(false);
  // With three children, upgrades 0 to 2 have lights and upgrade 3 stays dark.
  if (fxPositionsProvider && CatapultUpgrade() < fxPositionsProvider->ChildCount()) PlaceLights();
}

void EnemyGroundCrawlingTank::PlaceLights() {
  Ref<Transform> source = fxPositionsProvider->Child(CatapultUpgrade());
  std::vector<Ref<Transform>> places = source->Children();
  // A child without children of its own is itself the place of the one light.
  if (places.empty()) places.push_back(source);
  // The shorter list decides: with two places and four lights, the last two lights stay off.
  for (size_t i = 0; i < std::min(places.size(), lightsFx.size()); i++) {
    lightsFx[i]->SetActive(true);
    lightsFx[i]->transform.SetPosition(places[i]->Position());
    lightsFx[i]->transform.SetLocalScale(places[i]->LocalScale());
  }
}

void EnemyGroundCrawlingTank::WeaponDestroyed() {
  LaneWagon::WeaponDestroyed();
  // These parts break after the wagon itself has been dealt with. Empty entries are allowed.
  for (const Ref<WeaponPart>& part : brokeWhenDestroyed)
    if (part) part->PartDestroyed(false);
}

void EnemyGroundCrawlingTank::Initialize(TankModeGroundUnitMovingLogic& logic) {
  logic.ObstacleDetectionOffset = 5;
  logic.AddDefaultStates();
}

}  // namespace Logic::Weapon
