#pragma once

namespace Logic::Projectile {

// One with teeth, a blade or fire, which hits as hard at any speed.
class IEvenlyHardProjectile {
 public:
  virtual ~IEvenlyHardProjectile() = default;
};

}  // namespace Logic::Projectile
