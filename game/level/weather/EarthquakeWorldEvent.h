#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/level/weather/KillThresholds.h"
#include "game/level/weather/WorldEvent.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

class Camera;
class ParticleSystem;
class WeaponController;
namespace Logic::Towers {
class Tower;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Global::WorldEvents {

// After so many kills a volcano erupts, and the earth shakes in impulses that swell and die down. Each of them hurts
// all that stands on the ground, on both sides.
class EarthquakeWorldEvent : public WorldEvent, public IDamageSource {
 public:
  enum class EventState { NONE, READY, PRE_LAUNCH, LAUNCH, SMOKE_EFFECT, VOLCANO_EFFECT, EARTHQUAKE, FADING, ENDED };
  enum class EarthquakeState { NONE, STARTED, INCREASE, MAXIMUM, DECREASE, STOP };

  std::vector<Ref<ParticleSystem>> smokeEmitters;
  Ref<SceneObject> volcanoObject;               // the eruption
  std::vector<Ref<SceneObject>> volcanoStates;  // the mountain: as it is most of the year, and in autumn
  int tweenVibration = 100;
  float tweenRandomness = 90;
  float enemyDamageMultiplier = 1, groundEnemyDamageMultiplier = 1.25f;
  float playerDamageMultiplier = 0.5f, playerPetDamageMultiplier = 0.5f, playerTowerDamageMultiplier = 0.75f;
  float pauseBeforeSmoke = 0.25f, pauseBeforeVolcano = 2.5f, pauseBeforeEarthquake = 0.75f;
  PlaySoundSettings volcanoExplosionSound, earthquakeSound;
  bool useVolcanoEffect = false;  // where the season does not decide it
  FIELDS(EarthquakeWorldEvent, WorldEvent, smokeEmitters, volcanoObject, volcanoStates, tweenVibration, tweenRandomness,
         enemyDamageMultiplier, groundEnemyDamageMultiplier, playerDamageMultiplier, playerPetDamageMultiplier,
         playerTowerDamageMultiplier, pauseBeforeSmoke, pauseBeforeVolcano, pauseBeforeEarthquake,
         volcanoExplosionSound, earthquakeSound, useVolcanoEffect)

  void InitializeInLevel(Ref<LevelData> data) override;
  void StartEvent() override;
  void ForceStopEvent() override;

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void ChooseVolcano();
  void OnEnemyKilled();
  Routine Earthquake();
  void Impulse();
  void AdvanceForce();
  void SetSmoke(bool on) const;
  void ResetScene();

  // In EarthquakeDamage.cpp
  void ApplyDamage();
  void DamageEnemy(WeaponController& enemy);
  void DamagePlayer();
  void DamageTower(Towers::Tower& tower) const;
  void DamageDefences() const;
  void DamagePet() const;
  void DamageParts(Weapon::WeaponGeneric& unit, float damage);
  static void DamageCrew(Weapon::WeaponGeneric& unit, float damage);

  // As the level says
  Vector3 targetStrength{0, 0, 1};
  Curve forceIncrease;
  float timeToIncreaseStrength = 0.5f, strengthForceStep = 0.2f;
  int maximumForceDuration = 4;  // in impulses
  float damageAtMaximumForce = 100;
  KillThresholds targetKillCounts;

  EventState eventState = EventState::NONE;
  EarthquakeState earthquakeState = EarthquakeState::NONE;
  float currentForceStep = 0, currentDamage = 0;
  int currentMaximumDuration = 0;
  RoutineHandle earthquakeRoutine;
  Tween cameraTween;
  Ref<Camera> mainCamera;
  Vector3 mainCameraDefaultPosition;
  Quaternion mainCameraDefaultRotation;
};

}  // namespace Logic::Global::WorldEvents
