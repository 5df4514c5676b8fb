#pragma once
#include "game/data/records/level/LevelWeather.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Additional {

// Least form: tells of the wind; no zone listens yet. Without a zone, those of the level are meant.
class CustomWindZone : public Component {
  FIELDS(CustomWindZone, Component)

 public:
  static inline Event<Ref<SceneObject>, int, int> changeWind;
  static inline Event<Ref<SceneObject>, Ref<SceneObject>> changeWindParticles;

  static void ChangeWind(Ref<SceneObject> zone, WindDirection direction, int force) {
    changeWind(zone, static_cast<int>(direction), force);
  }
  static void ChangeWindParticles(Ref<SceneObject> zone, Ref<SceneObject> particles) {
    changeWindParticles(zone, particles);
  }
};

}  // namespace Logic::Additional
