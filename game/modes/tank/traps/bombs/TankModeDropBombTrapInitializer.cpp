#include "game/modes/tank/traps/bombs/TankModeDropBombTrapInitializer.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/BoxCollider.h"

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
  if (!turf) return;
  Ref<SceneObject> bomb = Copy(dropBombPrefab, transform.Position(), {});
  bomb->transform.SetParent(island->transform);
  bomb->transform.SetLocalPosition(turf->Size() * Vector2{0.5f, -0.5f});
}
