/*
 * Puts a bomb under an island when an enemy is announced with hasBombTrap set. It listens only
 * while enabled; the handler finds the island's box collider, copies the prefab and hangs the copy
 * at the box's corner.
 */
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "runtime/object/Component.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/BoxCollider.h"

class Hashtable;

// Hangs a bomb from the corner of each island that the level wants one under.
class TankModeDropBombTrapInitializer : public Component {
 public:
  Ref<SceneObject> dropBombPrefab;
  FIELDS(TankModeDropBombTrapInitializer, Component, dropBombPrefab)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnEnemyInitialized(const Hashtable& args);
};

void TankModeDropBombTrapInitializer::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_ENEMY_INITIALIZED, this, &Self::OnEnemyInitialized);
}

void TankModeDropBombTrapInitializer::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_ENEMY_INITIALIZED, this, &Self::OnEnemyInitialized);
}

void TankModeDropBombTrapInitializer::OnEnemyInitialized(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  Ref<SceneObject> island = enemy && args.Get<bool>("hasBombTrap") ? enemy->Island() : nullptr;
  Ref<BoxCollider> turf = island ? island->GetBelow<BoxCollider>(Inactive::Include) : nullptr;
  // No enemy, no flag, no island and no box all end up here as null, and no bomb is made.
  if (!turf) return;
  Ref<SceneObject> bomb = Copy(dropBombPrefab, transform.Position(), {});
  // The parent is set first, because the local position that follows is measured from it.
  bomb->transform.SetParent(island->transform);
  // A box of 6 by 2 puts the bomb at (3, -1) from the island's origin.
  bomb->transform.SetLocalPosition(turf->Size() * Vector2{0.5f, -0.5f});
}
