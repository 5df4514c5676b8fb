#pragma once
#include "game/data/records/level/LevelWeather.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class AreaEffector;
class Collider;
class ParticleSystem;

namespace Logic::Additional {

// An area of wind, the level's or a unit's own. A shot that it drives back changes sides.
class CustomWindZone : public Component {
 public:
  INNER_ENUM(WindType, Level = 0, Unit = 1)
  static constexpr float ignoreChangeSideVelocityThreshold = 10;

  WindType windType = WindType::Level;  // in a template, "type" names the class
  float changeDuration = 3;
  float particlesCountDivider = 5;   // the force by this is their rate
  float particlesSpeedDivider = 50;  // and by this what drives them
  FIELDS(CustomWindZone, Component, windType, changeDuration, particlesCountDivider, particlesSpeedDivider)

  // Without a zone, those of the level are meant.
  static inline Event<Ref<SceneObject>, int, int> changeWind;
  static inline Event<Ref<SceneObject>, Ref<SceneObject>> changeWindParticles;
  static void ChangeWind(Ref<SceneObject> zone, int direction, int force) { changeWind(zone, direction, force); }
  static void ChangeWind(Ref<SceneObject> zone, WindDirection direction, int force) {
    changeWind(zone, static_cast<int>(direction), force);
  }
  static void ChangeWindParticles(Ref<SceneObject> zone, Ref<SceneObject> particles) {
    changeWindParticles(zone, particles);
  }

  int ActualForce() const { return actualForce; }
  Ref<Collider> AreaCollider() const { return areaCollider; }

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnTriggerStay(Collider& other) override;

 private:
  bool IsMeant(Ref<SceneObject> zone) const { return zone.Get() == (windType == WindType::Unit ? &object : nullptr); }
  void OnChangeWind(Ref<SceneObject> zone, int newDirection, int force);
  void OnChangeWindParticles(Ref<SceneObject> zone, Ref<SceneObject> particles);
  void UpdateParticles();
  void Switch(bool on) const;

  int direction = 0, actualForce = 0;
  Ref<ParticleSystem> zoneParticles;
  Vector2 particlesForce;
  Ref<AreaEffector> areaEffector;
  Ref<Collider> areaCollider;
  Tween turning, swelling;
};

}  // namespace Logic::Additional
