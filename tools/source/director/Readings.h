#pragma once
#include "runtime/object/SceneObject.h"
#include "tools/source/director/Script.h"

// The values of an object as a script names them: a field of one of its components ("mass", "Body.mass",
// "motor.speed", "drops.0", "drops.count"), or a gauge for what is no field.
class Readings {
 public:
  // It gives nothing for an object that has no such value.
  using Gauge = std::optional<double> (*)(const SceneObject& object);
  static bool AddGauge(const std::string& name, Gauge gauge);

  static std::string Read(const SceneObject& object, const std::string& name);
  static void Write(SceneObject& object, const std::string& name, const Word& value);

  static std::string Pose(const SceneObject& object);  // with its speed, if it moves
  static std::string All(const SceneObject& object);   // the gauges, and a line for each component
};
