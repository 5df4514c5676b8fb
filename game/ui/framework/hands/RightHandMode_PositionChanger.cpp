/*
 * In each late frame picks one of two places, the remembered first one or the right-hand source,
 * once listeners have had their say, and moves the target there. The first such frame sets both
 * places up.
 */
#include "game/ui/framework/hands/RightHandMode_PositionChanger.h"

#include "game/core/extensions/RectTransformExtensions.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/ui/framework/hands/HandLayout.h"

namespace UI::RightHandedMode {

void RightHandMode_PositionChanger::OnLateFrame() {
  if (!initialPositionProvider) Initialize();
  ChangePositionValidationEventArgs args{IsRightHandLayout()};
  ChangePositionValidation(args);

  Vector3 wanted = (args.changePosition && source ? source : initialPositionProvider)->Position();
  // Lengths are squared, so 0.25 stands for 0.5 units; smaller differences are left alone.
  if ((wanted - target->Position()).SquaredLength() >= 0.25f) target->SetPosition(wanted);
}

// An object keeps the first place, not a number, so that it follows the screen's shape.
void RightHandMode_PositionChanger::Initialize() {
  if (!target) target = transform;
  if (!source) source = FindDeepChildD(transform.Root(), Name() + RHP);
  initialPositionProvider =
      SceneObject::Create(Name() + "-initialPositionProvider", transform.Parent(), transform.GetType()).transform;
  CopyPasteFrom(*initialPositionProvider, transform);
}

}  // namespace UI::RightHandedMode
