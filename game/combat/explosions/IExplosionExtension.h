#pragma once
#include <any>

#include "runtime/object/Fields.h"
#include "runtime/object/Type.h"

enum class GameSide : int;

namespace Logic::Projectile::Extensions {

// In seconds: from the explosion until it begins to work, and how long it works.
struct ExplosionSettings {
  float effectorEnablingDelay = 0.4f;
  float duration = 0.4f;
  RECORD(effectorEnablingDelay, duration)

  static ExplosionSettings Default() { return {}; }
};

// What is put where something explodes, goes on working there, and removes itself. Call Init, then Explode.
class IExplosionExtension {
 public:
  virtual ~IExplosionExtension() = default;
  virtual ExplosionSettings Settings() const = 0;
  virtual void SetSettings(ExplosionSettings settings) = 0;
  virtual void Init(GameSide owner, const std::any& parameters) = 0;
  virtual void Explode() = 0;
};
INTERFACE(IExplosionExtension)

}  // namespace Logic::Projectile::Extensions
