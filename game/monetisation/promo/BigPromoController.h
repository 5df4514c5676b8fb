#pragma once
#include "game/core/util/Singleton.h"

namespace BigPromo {
// Least form: nothing is promoted.
class BigPromoController : public Singleton<BigPromoController> {
  FIELDS(BigPromoController, Singleton)

 public:
  void SceneEnter(const std::string& /*nextScene*/) {}
};
}  // namespace BigPromo
