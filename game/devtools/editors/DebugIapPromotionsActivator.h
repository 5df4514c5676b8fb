#pragma once
#include "runtime/object/SceneObject.h"


namespace IngameDebug::UiIapPromotions {

// Where the debug menu finds the paid promotions. None of them has a command.
class DebugIapPromotionsActivator : public Component {
  FIELDS(DebugIapPromotionsActivator, Component)

 public:
  static Ref<DebugIapPromotionsActivator> Current() {
    if (!current) current = FindAny<DebugIapPromotionsActivator>();
    return current;
  }

  void OnCreated() override { current = this; }

 private:
  static inline Ref<DebugIapPromotionsActivator> current;
};

}  // namespace IngameDebug::UiIapPromotions
