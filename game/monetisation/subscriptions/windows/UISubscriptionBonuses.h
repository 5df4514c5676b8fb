#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

namespace UI::Subscriptions {

// The pictures of four perks.
class UISubscriptionBonuses : public Component {
 public:
  Ref<SceneObject> setBonus, x2Bonus, wheelBonus, adBonus;
  FIELDS(UISubscriptionBonuses, Component, setBonus, x2Bonus, wheelBonus, adBonus)
};

}  // namespace UI::Subscriptions
