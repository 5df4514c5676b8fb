#pragma once
#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/core/util/Singleton.h"

// Least form: its catalogue is empty.
class BoostersManager : public Singleton<BoostersManager> {
  FIELDS(BoostersManager, Singleton)

 public:
  static Ref<SceneObject> TemplateOf(BoosterId) { return nullptr; }
};
