/*
 * Takes pictures of the running game, of a part of its world, or of things drawn for the occasion.
 * The caption and the studio's drawing are shared state: a public method sets them, the hook
 * DrawForLens reads them while a frame is drawn, and the method clears them afterwards. OfScreen
 * lets the game draw its next frame and loads the file that comes of it. OfWorld aims a camera of
 * its own at a texture and reads that back, and InStudio is OfWorld with all but the given drawing
 * shut out.
 */
#include "tools/source/director/eyes/Lens.h"

#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Window.h"
#include "runtime/graphics/Workshop.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/text/TextLayout.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/colliders/Collider.h"
#include "tests/storage/TemporaryFolder.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/eyes/RigOverlay.h"

namespace {
Ref<Camera> lensCamera;
std::string lensCaption;
std::function<void(DrawList&)> studio;

// In the upper left corner of the view.
void DrawCaption(DrawList& list, Rect view) {
  TextStyle style;
  // A view of 1600 by 800 gets letters of size 50.
  style.size = std::min(view.width, view.height) / 16;
  style.outline = 0.07f;
  style.align = TextAlign::Left;
  style.anchor = TextAnchor::Top;
  DrawStyle overAll;
  // One above the layer of RigOverlay, so its lines don't cross the words.
  overAll.layer = 1001;
  float margin = style.size / 3;
  TextLayout(lensCaption, style, {view.x + margin, view.y, view.width - 2 * margin, view.height - margin})
      .Draw(list, overAll, {});
}

// Called with no camera, it writes the caption across the screen; called with the lens's camera,
// in that camera's view. Other cameras get no caption, so it doesn't appear twice.
void DrawForLens(DrawList& list, const Camera* camera) {
  if (camera && studio)
    studio(list);
  else if (camera && RigOverlay::shown && (camera == lensCamera.Get() || camera == Camera::Main().Get()))
    RigOverlay(list).DrawScenes();
  if (lensCaption.empty()) return;
  if (!camera) DrawCaption(list, {0, 0, static_cast<float>(Screen::width), static_cast<float>(Screen::height)});
  if (camera && camera == lensCamera.Get()) DrawCaption(list, camera->View());
}
const bool lensDraws = Drawing::Hook(&DrawForLens);

// It looks from the same side as the game's camera.
Camera& AimLens(Rect view, float aspect) {
  if (!lensCamera) {
    SceneObject& object = SceneObject::Create("Lens");
    // Switched off before it gets its camera, so the camera takes no part in the game's own
    // frames; OfWorld calls it by hand.
    object.SetActive(false);
    Scenes::Keep(object);
    lensCamera = object.Add<Camera>();
  }
  Ref<Camera> main = studio ? nullptr : Camera::Main();
  lensCamera->transform.SetPosition(view.Center());
  lensCamera->transform.SetRotation(main ? main->transform.Rotation() : Quaternion());
  // In the studio no layer is seen, which leaves only what the hook draws. Without a main camera
  // all bits are set and every layer is seen.
  lensCamera->layers = studio ? LayerMask{0} : main ? main->layers : LayerMask{-1};
  lensCamera->background = main ? main->background : Color{0.62f, 0.72f, 0.78f, 1};
  lensCamera->aspect = aspect;
  // Half the height that holds the whole view. A view of 40 by 10 at an aspect of 2 needs a height
  // of 20, so the size is 10 and more is shown above and below.
  lensCamera->size = std::max(view.height, view.width / aspect) / 2;
  return *lensCamera;
}

template <class T>
void CollectShown(const SceneObject& top, std::vector<Ref<T>>& found) {
  for (const Ref<T>& each : top.GetAll<T>())
    if (each->Enabled()) found.push_back(each);
  // Asks each child only for its own switch and never asks the top one, so templates and objects
  // below a switched-off parent can be shown too.
  for (const Ref<Transform>& child : top.transform.Children())
    if (child->object.ActiveSelf()) CollectShown(child->object, found);
}

template <class T>
void AddCorners(const SceneObject& top, std::vector<Vector3>& corners) {
  std::vector<Ref<T>> shown;
  CollectShown(top, shown);
  // Two opposite corners are enough for an upright box. Empty bounds are left out, or they would
  // stretch the result.
  for (const Ref<T>& each : shown)
    if (Rect bounds = each->Bounds(); bounds != Rect{}) corners.insert(corners.end(), {bounds.Min(), bounds.Max()});
}
}  // namespace

Still Lens::OfScreen(const std::string& caption) {
  TemporaryFolder folder;
  lensCaption = caption;
  Window::Picture(folder.path / "screen.png");
  Director::Frame();
  lensCaption.clear();
  // The file must be read before the temporary folder goes out of scope.
  return Still::Load(folder.path / "screen.png");
}

Still Lens::OfWorld(Rect view, int width, int height, const std::string& caption) {
  if (!Window::OpenOffscreen()) throw Failure("nothing can be drawn here");
  Texture target(width, height);
  int screenHeight = std::exchange(Screen::height, height);  // by which a camera judges how sharp to draw
  lensCaption = caption;
  const Camera& lens = AimLens(view, static_cast<float>(width) / static_cast<float>(height));
  for (auto patience : {Workshop::Patience::None, Workshop::Patience::Endless}) {  // as for any picture that is saved
    Workshop::BeginFrame(patience);
    lens.DrawInto(target);
  }
  lensCaption.clear();
  Screen::height = screenHeight;
  // Still::OfTarget reads whatever is bound, so the texture must be bound first and the screen
  // again afterwards.
  target.BindAsTarget();
  Still still = Still::OfTarget(width, height);
  Texture::BindScreen();
  return still;
}

Still Lens::InStudio(Rect view, int width, int height, const std::string& caption,
                     std::function<void(DrawList&)> draw) {
  // Set before OfWorld, since both AimLens and the hook go by it.
  studio = std::move(draw);
  Still still = OfWorld(view, width, height, caption);
  studio = nullptr;
  return still;
}

Rect Lens::BoundsOf(const SceneObject& top) {
  std::vector<Vector3> corners;
  AddCorners<SpriteRenderer>(top, corners);
  if (corners.empty()) AddCorners<Collider>(top, corners);
  if (!corners.empty()) return Rect::Around(corners);
  // With neither sprites nor colliders, a square of 10 by 10 around the pivot: at (3, 2) it runs
  // from (-2, -3) to (8, 7).
  Vector2 place = top.transform.Position(), reach{5, 5};
  return Rect::Between(place - reach, place + reach);
}

void Lens::DrawTemplate(DrawList& list, const SceneObject& top) {
  std::vector<Ref<Renderer>> renderers;
  CollectShown(top, renderers);
  for (const Ref<Renderer>& renderer : renderers) renderer->Draw(list);
  if (RigOverlay::shown) RigOverlay(list).DrawTree(top);
}
