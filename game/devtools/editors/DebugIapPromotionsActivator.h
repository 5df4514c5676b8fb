#pragma once
#include "game/monetisation/promo/paid/IapPromotion.h"
#include "runtime/content/Content.h"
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

  void CreateCommands() {
    Content::LoadAll<UI::Iap::Promotions::IapPromotionDataHolder>("Data");
    throw std::logic_error("commands for promotions are not implemented");
  }

  void OnCreated() override { current = this; }

 private:
  static inline Ref<DebugIapPromotionsActivator> current;
};

}  // namespace IngameDebug::UiIapPromotions
