#pragma once
#include "runtime/object/Component.h"

class Image;
class SetLocalizationText;
class Sprite;
class Text;

// One line of a level's accounts: what it is for, and the amount on a ground that tells gain from loss.
class UIGoldStatisticsItem : public Component {
  float value = 0;

 public:
  Ref<SetLocalizationText> label;
  Ref<Text> countLabel;
  Ref<Image> countBg;
  Ref<Sprite> positiveValueBg, negativeValueBg, defaultValueBg;
  FIELDS(UIGoldStatisticsItem, Component, label, countLabel, countBg, positiveValueBg, negativeValueBg, defaultValueBg,
         value)

  Ref<SetLocalizationText> Label() const { return label; }
  float Value() const { return value; }
  void SetValue(float newValue);

  void OnCreated() override { SetValue(value); }
};
