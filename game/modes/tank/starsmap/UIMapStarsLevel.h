#pragma once
#include "runtime/object/Component.h"

class Button;
class Text;

namespace Logic::Global::GameMode::TankMode {

// A level in the stars map. A tap starts it, if it is open.
class UIMapStarsLevel : public Component {
 public:
  Ref<Text> levelName;
  std::vector<Ref<SceneObject>> stars;
  Ref<Button> button;
  FIELDS(UIMapStarsLevel, Component, levelName, stars, button)

  void Show(int index, int starCount);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  bool IsOpen() const;
  void OnClick();

  int levelIndex = 0;
};

}  // namespace Logic::Global::GameMode::TankMode
