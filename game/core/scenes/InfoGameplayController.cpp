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
  if (horizontalExtend == 0) CheckHorizontalExtend();
  return movesWithCamera ? Vector2(Camera()->transform.Position()) : Vector2();
}

// The middle measures the view if need be, so it comes first.
float InfoGameplayController::HorizontalExtendLeft() {
  float middle = Middle().x;
  return middle - horizontalExtend;
}
float InfoGameplayController::HorizontalExtendRight() {
  float middle = Middle().x;
  return middle + horizontalExtend;
}
float InfoGameplayController::VerticalExtendTop() {
  float middle = Middle().y;
  return middle + verticalExtend;
}
// Unlike the other edges it goes wherever the camera goes.
float InfoGameplayController::VerticalExtendBottom() {
  if (horizontalExtend == 0) CheckHorizontalExtend();
  return Camera()->transform.Position().y - verticalExtend;
}

bool InfoGameplayController::CheckPosEntryInBounds(Vector2 position) const {
  return position.x > offsetLeftBound - horizontalExtend && position.x < horizontalExtend - offsetRightBound &&
         position.y > offsetBottomBound - verticalExtend && position.y < verticalExtend - offsetTopBound;
}

void InfoGameplayController::Shoot() {
  isShoot = true;
  InvokeDelayed(this, 0.1f, [this] { isShoot = false; });
}
