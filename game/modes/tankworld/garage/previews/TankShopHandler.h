#pragma once

#include "game/modes/tankworld/garage/previews/TankModeTankFacadeShop.h"

// Least form: it shows no tank yet.
class TankShopHandler : public Component {
  FIELDS(TankShopHandler, Component)

 public:
  static Ref<TankShopHandler> Current() { return current; }
  Ref<TankModeTankFacadeShop> CurrentTank() const { return nullptr; }

  void OnCreated() override { current = this; }

 private:
  static inline Ref<TankShopHandler> current;
};
