/*
 * Bursts a haystack into a hay effect when it is destroyed, and keeps a second object at a fixed
 * offset from the part it follows.
 */
#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/modes/tank/traps/defences/TankModeDefenceTrap.h"
#include "runtime/object/Transform.h"

// Looks harmless, and is full of pitchforks.
class TankModeHaystackTrap : public TankModeDefenceTrap {
  FIELDS(TankModeHaystackTrap, TankModeDefenceTrap)

 public:
  void OnTrapDestroyed() override {
    // Tested here as well, since the base's own early return would not stop the effect below from
    // playing again.
    if (isDestroyed) return;
    TankModeDefenceTrap::OnTrapDestroyed();
    EffectManager::PlayEffect(EffectManager::EffectsType::HayExplosion, transform.Position(), 3.0f);
  }
};

// Keeps what is drawn behind a haystack with it.
class TankModeHaystackBack : public Component {
 public:
  Ref<Transform> followPart;
  FIELDS(TankModeHaystackBack, Component, followPart)

  void OnCreated() override { offset = transform.Position() - followPart->Position(); }
  void OnPhysicsStep() override {
    // The offset stays in world axes: it is not turned with the part, whose rotation is copied
    // outright.
    transform.SetPosition(followPart->Position() + offset);
    transform.SetRotation(followPart->Rotation());
  }

 private:
  Vector3 offset;
};
