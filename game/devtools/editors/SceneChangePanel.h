#pragma once
#include "runtime/object/SceneObject.h"

class Dropdown;
class InputField;
class Text;
class Toggle;

namespace IngameDebug {

// The controls that name a scene and a level.
class SceneChangePanel : public Component {
 public:
  Ref<Dropdown> sceneSelect;
  Ref<SceneObject> blockIndex;
  Ref<InputField> levelIndexSelect;
  Ref<Toggle> isBonusLevel, isSecretLevel;
  Ref<Text> levelIndexText;
  FIELDS(SceneChangePanel, Component, sceneSelect, blockIndex, levelIndexSelect, isBonusLevel, isSecretLevel,
         levelIndexText)
};

}  // namespace IngameDebug
