#pragma once
#include "runtime/object/Component.h"

namespace Logic::Global::GameMode {
// Where the tank starts.
class PlayerSpawnPoint : public Component {
  FIELDS(PlayerSpawnPoint, Component)
};

// Where the tank may be put back after a continue.
class PlayerRespawnPoint : public Component {
  FIELDS(PlayerRespawnPoint, Component)
};

// Where a boss is made, and where the tank is brought to a stop before it.
class BossSpawnPoint : public Component {
 public:
  Ref<Transform> bossGeneratePoint, bossAutoStopPoint;
  FIELDS(BossSpawnPoint, Component, bossGeneratePoint, bossAutoStopPoint)
};
}  // namespace Logic::Global::GameMode
