#pragma once
#include "runtime/content/Asset.h"
#include "runtime/object/Component.h"

// They do nothing; others find them in a level by their class.

// Where a level or an endless stage begins.
class SpawnPlace_Flag : public Component {
  FIELDS(SpawnPlace_Flag, Component)
};

// Where it ends.
class FinishPlace_Flag : public Component {
  FIELDS(FinishPlace_Flag, Component)
};

class FinishBlock : public Component {
  FIELDS(FinishBlock, Component)
};

class FinishTrigger : public Component {
  FIELDS(FinishTrigger, Component)
};

// The walls that keep the tank from backing off the road: that of a block, and that of a level.
class SpawnPlace_BackWallCollider : public Component {
  FIELDS(SpawnPlace_BackWallCollider, Component)
};

class SpawnPointBackWallCollider : public Component {
  FIELDS(SpawnPointBackWallCollider, Component)
};

class TankModeTrack : public Asset {
  FIELDS(TankModeTrack, Asset)
};
