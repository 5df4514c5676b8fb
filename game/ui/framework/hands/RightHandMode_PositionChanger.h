#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

namespace UI::RightHandedMode {

// Keeps an element at another place in the right-hand layout.
class RightHandMode_PositionChanger : public Component {
 public:
  static constexpr const char* RHP = "-right-handed-mode-position";

  struct ChangePositionValidationEventArgs {
    bool changePosition = false;
  };

  Ref<Transform> target;  // none: its own
  Ref<Transform> source;  // the other place; none: the object in its tree that has its name with RHP behind it
  FIELDS(RightHandMode_PositionChanger, Component, target, source)

  // In each frame. Listeners may decide otherwise, and choose another source.
  Event<ChangePositionValidationEventArgs&> ChangePositionValidation;

  void OnLateFrame() override;

 private:
  void Initialize();

  Ref<Transform> initialPositionProvider;
};

}  // namespace UI::RightHandedMode
