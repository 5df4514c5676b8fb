#pragma once
#include "game/projectiles/SteelProjectile.h"

namespace Logic::Projectile {

// A pointed core that flies point first until it has struck. It is drawn pointing left.
class SpikeProjectile : public SteelProjectile {
  FIELDS(SpikeProjectile, SteelProjectile)

 public:
  void Shoot(Vector2 shootVelocity, bool isSpent) override;

  void OnPhysicsStep() override;
  void OnContactStay(const Contact& contact) override { NoteStrike(contact); }
  void OnContactExit(const Contact& contact) override { NoteStrike(contact); }

 private:
  void NoteStrike(const Contact& contact);

  bool isStayInCollision = false;
};

}  // namespace Logic::Projectile
