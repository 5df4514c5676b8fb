#include "game/core/scenes/InfoGameplayController.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Scene.h"

void InfoGameplayController::OnCreated() {
  instance = this;
  movesWithCamera = object.GetScene()->Name() == ToText(SceneIndex::TankMode);
}

void InfoGameplayController::OnStart() { CheckHorizontalExtend(); }

Ref<::Camera> InfoGameplayController::Camera() {
  if (!camera) camera = ::Camera::Main();
  return camera;
}

void InfoGameplayController::CheckHorizontalExtend() {
  verticalExtend = Camera()->size;
  horizontalExtend = verticalExtend * Screen::Aspect();
}

Vector2 InfoGameplayController::Middle() {
  return movesWithCamera ? Vector2(Camera()->transform.Position()) : Vector2();
}

// Others may ask before its first frame.
Vector2 InfoGameplayController::HalfView() {
  if (horizontalExtend == 0) CheckHorizontalExtend();
  return {horizontalExtend, verticalExtend};
}

float InfoGameplayController::HorizontalExtendLeft() { return Middle().x - HalfView().x; }
float InfoGameplayController::HorizontalExtendRight() { return Middle().x + HalfView().x; }
float InfoGameplayController::VerticalExtendTop() { return Middle().y + HalfView().y; }
// Unlike the other edges it goes wherever the camera goes.
float InfoGameplayController::VerticalExtendBottom() { return Camera()->transform.Position().y - HalfView().y; }

bool InfoGameplayController::CheckPosEntryInBounds(Vector2 position) const {
  return position.x > offsetLeftBound - horizontalExtend && position.x < horizontalExtend - offsetRightBound &&
         position.y > offsetBottomBound - verticalExtend && position.y < verticalExtend - offsetTopBound;
}

void InfoGameplayController::Shoot() {
  isShoot = true;
  InvokeDelayed(this, 0.1f, [this] { isShoot = false; });
}
