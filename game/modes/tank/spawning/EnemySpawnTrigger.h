#pragma once
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "runtime/object/Component.h"

// Marks the objects that become spawn triggers when a level is laid out.
class TankModeUnitSpawnTrigger : public Component {
  FIELDS(TankModeUnitSpawnTrigger, Component)
};

// Wakes the enemies that are parked between it and the next one, once.
class EnemySpawnTrigger : public Component {
  FIELDS(EnemySpawnTrigger, Component)

 public:
  void OnTriggered(Ref<EnemySpawnTrigger> nextTrigger) {
    if (std::exchange(isTriggered, true)) return;
    Vector3 next = nextTrigger ? nextTrigger->transform.Position() : Vector3(INFINITY, INFINITY, INFINITY);
    EventManager::TriggerEvent(GameEventType::ON_TRIGGER_SPAWN_MANUAL_UNITS,
                               {{"position", transform.Position()}, {"nextTriggerPosition", next}});
  }

 private:
  bool isTriggered = false;
};
