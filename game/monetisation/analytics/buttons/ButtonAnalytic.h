#pragma once
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Scene.h"

namespace View::Analytic {

ENUM(AnalyticsType, Single, Levels, Shop, Donations, Map, Others)

// The base of what reports the clicks of the button on its object.
class ButtonAnalytic : public Component {
 public:
  AnalyticsType type = AnalyticsType::Single;
  bool includeSceneName = false;
  FIELDS(ButtonAnalytic, Component, type, includeSceneName)

  virtual void ButtonClicked() {}

  void OnCreated() override {
    relatedButton = Get<Button>();
    if (relatedButton) relatedButton->clicked.Add(this, &ButtonAnalytic::ButtonClicked);
  }

 protected:
  std::string SceneNameOr(const std::string& origin) const {
    return includeSceneName ? Scenes::Active().Name() : origin;
  }

  Ref<Button> relatedButton;
};

}  // namespace View::Analytic
