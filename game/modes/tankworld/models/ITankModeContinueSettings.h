#pragma once
#include "runtime/object/Ref.h"

namespace Model {
enum class CurrencyType : int;
}
class SceneObject;

namespace Logic::Global::GameMode::TankMode {
// What it costs to go on after the tank is lost, and how the new one is protected.
class ITankModeContinueSettings {
 public:
  virtual ~ITankModeContinueSettings() = default;
  virtual ::Model::CurrencyType Currency() const = 0;
  virtual int Cost() const = 0;
  virtual float ShieldDuration() const = 0;
  virtual int DestroyEnemiesRadiusBeforeSpawn() const = 0;
  virtual Ref<SceneObject> ShieldTemplate() const = 0;
};
}  // namespace Logic::Global::GameMode::TankMode
