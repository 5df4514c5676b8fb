/*
 * Leads points between the world, the viewport and the pixels of the screen, and enters enabled
 * cameras in the list that Drawing holds. Main searches that same list, so a disabled camera is
 * not found. ToTarget is the base for the way out of the world, ViewportToWorld for the way back.
 */
#include "runtime/graphics/Camera.h"

#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Window.h"
#include "runtime/graphics/renderers/Renderer.h"
#include "runtime/input/Screen.h"

void Camera::OnEnabled() { Drawing::Cameras().push_back(this); }
void Camera::OnDisabled() { std::erase(Drawing::Cameras(), this); }

Ref<Camera> Camera::Main() {
  for (Camera* camera : Drawing::Cameras())
    if (camera->object.HasTag("MainCamera")) return camera;
  return nullptr;
}

float Camera::Aspect() const { return aspect > 0 ? aspect : Screen::Aspect(); }

// With size 5, a screen 1080 pixels high shows 10 units, so 108 pixels each.
float Camera::PixelsPerUnit() const { return static_cast<float>(Screen::height) / (size * 2); }

Matrix Camera::ToTarget() const {
  // Divided by half the visible width and height, so the edges land on 1: with size 5 and aspect
  // 2, a point 10 units to the right gives 10 / 10.
  Vector3 place = transform.Position(), right = transform.Right() / (size * Aspect()), up = transform.Up() / size;
  return {{right.x, up.x}, {right.y, up.y}, {right.z, up.z}, {-Dot(right, place), -Dot(up, place)}};
}

Vector2 Camera::WorldToViewport(Vector3 point) const {
  Vector2 target = ToTarget() * point;
  return {target.x / 2 + 0.5f, target.y / 2 + 0.5f};
}
Vector2 Camera::WorldToScreen(Vector3 point) const {
  return WorldToViewport(point) * Vector2{static_cast<float>(Screen::width), static_cast<float>(Screen::height)};
}

// A camera at z = -10 that looks along +z moves the point 10 units forward. If it looks almost
// along the plane, the division is left out and the point stays level with the camera.
Vector3 Camera::ViewportToWorld(Vector2 share) const {
  Vector3 place = transform.Position(), forward = transform.Forward();
  place += transform.Right() * ((share.x * 2 - 1) * size * Aspect()) + transform.Up() * ((share.y * 2 - 1) * size);
  // Along the line of sight to where the game is played.
  if (std::fabs(forward.z) > 1e-4f) place += forward * (-place.z / forward.z);
  return place;
}
Vector3 Camera::ScreenToWorld(Vector2 pixels) const {
  return ViewportToWorld({pixels.x / static_cast<float>(Screen::width), pixels.y / static_cast<float>(Screen::height)});
}

Rect Camera::View() const {
  return Rect::Around(
      std::array{ViewportToWorld({0, 0}), ViewportToWorld({1, 0}), ViewportToWorld({0, 1}), ViewportToWorld({1, 1})});
}

bool Camera::Shows(const Renderer& renderer, const Rect& view) const {
  Rect bounds = renderer.Bounds();
  // What has nothing to show lies nowhere. Most lies elsewhere, so the layer is asked for last.
  return view.Overlaps(bounds) && bounds != Rect{} && layers.Has(renderer.object.Layer());
}

void Camera::DrawInto(Texture& target) const {
  if (!Window::IsOpen()) return;
  target.BindAsTarget();
  Drawing::Draw(*this);
  // Later drawing would otherwise still go into the texture.
  Window::BindFrame();
}
