/*
 * Moves the pieces by a share of the camera's way since the last call, then sends an outer piece
 * round to the other end when the camera has gone far enough.
 */
#include "game/modes/tank/backdrop/ParallaxBackground.h"

#include "runtime/graphics/Camera.h"

namespace {
void ShiftPiece(Ref<Transform> piece, Vector3 way) {
  if (way != Vector3()) piece->SetPosition(piece->Position() + way);
}
}  // namespace

void ParallaxBackground::OnCreated() {
  Ref<Camera> camera = Camera::Main();
  if (!camera) return;
  cameraTransform = camera->transform;
  lastCameraPosition = cameraTransform->Position();
}

void ParallaxBackground::Wrap(Vector3 offset) {
  for (const Ref<Transform>& piece : parts) ShiftPiece(piece, offset);
  if (cameraTransform) lastCameraPosition = cameraTransform->Position();
}

void ParallaxBackground::FollowCamera() {
  // Without a camera this call only looks for one; movement starts with the next.
  if (!cameraTransform) return OnCreated();
  Wrap(Vector2(cameraTransform->Position() - lastCameraPosition) * parallaxEffectMultiplier);
  Recycle(lastCameraPosition.x);
}

// With a width of 100 and the middle at 0, the camera at 60 sends the left piece from -100 to 200.
// The middle is then 100 and the way back begins at 40, so a camera hovering near 60 does not flip
// pieces.
void ParallaxBackground::Recycle(float cameraX) {
  float middle = parts.at(1)->Position().x, reach = 0.6f * backgroundSize;
  if (cameraX >= middle + reach) {
    ShiftPiece(parts.front(), {3 * backgroundSize, 0});
    std::ranges::rotate(parts, parts.begin() + 1);
  } else if (cameraX <= middle - reach) {
    ShiftPiece(parts.back(), {-3 * backgroundSize, 0});
    std::ranges::rotate(parts, parts.end() - 1);
  }
}
