/*
 * Describes what a burst barrel leaves: a common interface for settings, a record each for acid,
 * blast and oil, and the interface that carries them to the effect. The barrel passes its record
 * on as IEffectSettings, and an initializer casts it back to the kind it knows. A duration is a
 * separate interface, also found by a cast, so that records without one need not invent it.
 */
#pragma once
#include "game/combat/contacts/IExplosive.h"
#include "game/core/GameSide.h"
#include "game/modes/tank/traps/liquid/TankModeLiquidTrap.h"
#include "runtime/object/Layers.h"

// What a barrel leaves behind when it bursts.
class IEffectSettings {
 public:
  virtual ~IEffectSettings() = default;
  virtual GameSide Owner() const = 0;
  virtual Ref<EffectData> AdditionalDestroyedFx() const { return nullptr; }
};

// Settings that implement this decide how long their effect stays; for the others the barrel uses
// 3 s.
class IEffectSettingsDuration {
 public:
  virtual ~IEffectSettingsDuration() = default;
  virtual float Duration() const = 0;
};

// On a barrel: tells its effect what the settings say, if they are of its kind.
class IEffectInitializer {
 public:
  virtual ~IEffectInitializer() = default;
  // The barrel calls this on each of its initializers, whatever the settings, so an implementation
  // must check their kind and leave others alone.
  virtual void Initialize(Component& sender, SceneObject& effect, const IEffectSettings& settings) = 0;
};
INTERFACE(IEffectInitializer)

// The machines, shots and shields of both sides.
inline constexpr LayerMask barrelReach{1 << 16 | 0b11111 << 20 | 1 << 26};

struct AcidSettings : IEffectSettings, IEffectSettingsDuration {
  GameSide explodeSide = GameSide::AI;
  float clodDuration = 5, cloudRadius = 5;
  float contactsDetectionRate = 1;
  float dotDuration = 5, dotDamagePerSecond = 100;
  // The default mask has bits 16, 20 to 24 and 26 set.
  LayerMask detectLayers = barrelReach;
  Ref<EffectData> additionalDestroyedFx;
  RECORD(explodeSide, clodDuration, cloudRadius, contactsDetectionRate, dotDuration, dotDamagePerSecond, detectLayers,
         additionalDestroyedFx)

  GameSide Owner() const override { return explodeSide; }
  Ref<EffectData> AdditionalDestroyedFx() const override { return additionalDestroyedFx; }
  float Duration() const override { return clodDuration; }
};

struct ExplosionSettings : IEffectSettings {
  GameSide explodeSide = GameSide::AI;
  bool hasFriendlyFire = true;
  // splashRadius is how far the blast searches for objects; the other two go to the detector's
  // damage data.
  float splashMaxDamage = 16, splashEffectiveDamageRadius = 5, splashRadius = 10;
  LayerMask detectLayers = barrelReach;
  float force = 750;
  RECORD(explodeSide, hasFriendlyFire, splashMaxDamage, splashEffectiveDamageRadius, splashRadius, detectLayers, force)

  GameSide Owner() const override { return explodeSide; }
};

// It is its own ILiquidTrapModel, so the record can be passed straight to
// TankModeLiquidTrap::Init.
struct OilSettings : IEffectSettings, ILiquidTrapModel {
  GameSide explodeSide = GameSide::AI;
  Ref<TankModeSlipperySpotModel> spotModel;
  int amountOfDrops = 5;
  RECORD(explodeSide, spotModel, amountOfDrops)

  GameSide Owner() const override { return explodeSide; }
  Ref<TankModeSlipperySpotModel> SlipperySpotModel() const override { return spotModel; }
  int AmountDrops() const override { return amountOfDrops; }
};
