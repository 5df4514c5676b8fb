#include "runtime/canvas/Touchables.h"

#include "runtime/Log.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/input/Input.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

namespace {
// A finger from its press to its release, with those that answer it.
struct Held : Finger {
  Ref<SceneObject> presses, clicks, drags;
};
std::vector<Held> held;

template <class T>
std::vector<Ref<T>> AnsweringOn(const Ref<SceneObject>& object) {
  if (!object) return {};
  std::vector<Ref<T>> all = object->GetAll<T>();
  std::erase_if(all, [](const Ref<T>& each) { return !dynamic_cast<Component&>(*each).Enabled(); });
  return all;
}

// The nearest at or above that answers this kind of touch.
template <class T>
Ref<SceneObject> FindAnswering(const Ref<SceneObject>& from) {
  for (Transform* at = from ? &from->transform : nullptr; at; at = at->Parent().Get())
    if (!AnsweringOn<T>(at->object).empty()) return at->object;
  return nullptr;
}

template <class T, class... Arguments>
void Tell(const Ref<SceneObject>& object, void (T::*callback)(Arguments...),
          std::type_identity_t<Arguments>... arguments) {
  for (const Ref<T>& each : AnsweringOn<T>(object))
    if (each) Guarded("touch", [&] { ((*each).*callback)(arguments...); });
}

Ref<SceneObject> TopmostAt(Vector2 pixel) {
  std::vector<Ref<Graphic>> hits = Touchables::At(pixel);
  return hits.empty() ? nullptr : Ref<SceneObject>(hits.front()->object);
}

bool IsInOtherHand(const Held& finger) {
  return std::any_of(held.begin(), held.end(), [&](const Held& other) {
    return other.number != finger.number && other.dragging && other.drags == finger.drags;
  });
}

// A touch stops a gliding list, also one on its buttons. Nobody aims at a button that flies past: then it only stops.
bool CatchesFlyingList(const Held& finger) {
  constexpr float fastestToAimAt = 300;
  Ref<ScrollView> list = finger.drags ? finger.drags->Get<ScrollView>() : nullptr;
  if (!list || IsInOtherHand(finger)) return false;
  bool flies = list->Velocity().Length() > fastestToAimAt;
  list->SetVelocity({});
  return flies;
}

struct {
  Ref<SceneObject> clicked;
  Vector2 place;
  double time = -INFINITY;
} lastTap;

// Who taps twice means both times what he saw, not what the first tap has laid bare or drawn under his finger, as the
// shop's row draws the next card. Once the row rests, he may step on to that one.
bool IsMeantForWhatIsGone(const Held& finger) {
  constexpr double doubleTap = 0.25, rowMoves = 0.15;
  double since = Time::real - lastTap.time;
  if (since > doubleTap || Distance(finger.position, lastTap.place) > 2 * Touchables::dragThreshold) return false;
  if (!lastTap.clicked || !lastTap.clicked->IsActive()) return true;
  if (FindAnswering<IClickable>(TopmostAt(lastTap.place)) == lastTap.clicked) return false;
  bool isInSameRow = finger.drags && finger.drags == FindAnswering<IDraggable>(lastTap.clicked);
  return !isInSameRow || since < rowMoves;
}

Held Press(const Touch& touch) {
  Held finger;
  finger.number = touch.finger;
  finger.position = finger.pressedAt = touch.position;
  finger.pressed = finger.over = TopmostAt(touch.position);
  finger.presses = FindAnswering<IPressable>(finger.pressed);
  finger.clicks = FindAnswering<IClickable>(finger.pressed);
  finger.drags = FindAnswering<IDraggable>(finger.pressed);
  if (CatchesFlyingList(finger) || IsMeantForWhatIsGone(finger)) finger.presses = finger.clicks = nullptr;
  Tell(finger.presses, &IPressable::OnPress, finger);
  return finger;
}

void Drag(Held& finger) {
  if (!finger.drags) return;
  if (!finger.dragging) {
    if (Distance(finger.position, finger.pressedAt) <= Touchables::dragThreshold) return;
    if (IsInOtherHand(finger)) {  // two fingers would tear it to and fro
      finger.clicks = nullptr;
      return;
    }
    finger.dragging = true;
    // A list is dragged by its buttons: they must not click when it is let go.
    if (finger.presses != finger.drags) {
      Tell(finger.presses, &IPressable::OnRelease, finger);
      finger.presses = finger.clicks = nullptr;
    }
    Tell(finger.drags, &IDraggable::OnDragBegin, finger);
  }
  Tell(finger.drags, &IDraggable::OnDrag, finger);
}

void Release(const Held& finger, bool cancelled) {
  Tell(finger.presses, &IPressable::OnRelease, finger);
  if (!cancelled && finger.clicks && finger.clicks == FindAnswering<IClickable>(finger.over)) {
    lastTap = {finger.clicks, finger.position, Time::real};
    Tell(finger.clicks, &IClickable::OnClick, finger);
  }
  if (!finger.dragging) return;
  if (!cancelled && finger.drags)
    Tell(FindAnswering<IDropTarget>(finger.over), &IDropTarget::OnDrop, finger, *finger.drags);
  Tell(finger.drags, &IDraggable::OnDragEnd, finger);
}

void Follow(const Touch& touch) {
  if (touch.phase == TouchPhase::Began) {
    held.push_back(Press(touch));
    return;
  }
  auto known =
      std::find_if(held.begin(), held.end(), [&](const Held& finger) { return finger.number == touch.finger; });
  if (known == held.end()) return;
  Held finger = *known;
  finger.position = touch.position;
  finger.delta = touch.delta;
  bool moves = touch.delta != Vector2{},
       leaves = touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Cancelled;
  // Nobody is told of one that only holds a pedal down, and to look through the whole interface takes a while.
  if (moves || leaves) finger.over = TopmostAt(touch.position);
  if (moves) Drag(finger);
  if (leaves) {
    held.erase(known);
    Release(finger, touch.phase == TouchPhase::Cancelled);
  } else {
    *known = finger;
  }
}

void OnAgainInNewScene(const std::string& name) {
  if (Scenes::Active().Name() == name) Touchables::enabled = true;
}
const bool hearsOfScenes = (Scenes::loaded.Add(&OnAgainInNewScene), true);

const bool hooked = Loop::Hook(Loop::Phase::Input, [] {
  Input::Update();
  Touchables::Update();
});
}  // namespace

namespace {
// Most elements lie far from the finger. Only a flat one can be told by the upright rectangle around it.
bool MayLieUnder(const RectTransform& rect, Vector2 place) {
  constexpr float rounding = 0.01f;
  const Matrix& toWorld = rect.ToWorld();
  if (toWorld.x.z != 0 || toWorld.y.z != 0) return true;
  Vector2 edge{rounding, rounding};
  Rect bounds = rect.Bounds();
  return Rect::Between(bounds.Min() - edge, bounds.Max() + edge).Contains(place);
}
}  // namespace

std::vector<Ref<Graphic>> Touchables::At(Vector2 pixel) {
  std::vector<Ref<Graphic>> hits;
  for (const Ref<Canvas>& canvas : Canvas::InDrawingOrder()) {
    Vector3 place = canvas->PixelToWorld(pixel);
    canvas->EachShown([&](const Canvas::Shown& shown) {
      if (!shown.graphic.catchesTouches || !shown.group.blocksTouches) return;
      if (shown.clip && !shown.clip->Contains(place)) return;
      if (!MayLieUnder(shown.graphic.rect, place)) return;
      Ref<Raycaster> raycaster = shown.canvas.Get<Raycaster>();
      if (!raycaster || !raycaster->Enabled()) return;
      Vector3 scale = shown.graphic.transform.WorldScale();
      if (scale.x == 0 || scale.y == 0) return;  // shrunk to nothing, it would lie under every finger
      if (shown.graphic.rect.Area().Contains(shown.graphic.rect.ToLocal(place))) hits.push_back(shown.graphic);
    });
  }
  std::reverse(hits.begin(), hits.end());
  return hits;
}

bool Touchables::IsOverInterface(int finger) {
  for (const Touch& touch : Input::Touches())
    if (touch.finger == finger) return !At(touch.position).empty();
  return false;
}
bool Touchables::IsPointerOverInterface() { return !At(Input::Pointer()).empty(); }

void Touchables::Update() {
  if (enabled) {
    for (const Touch& touch : std::vector<Touch>(Input::Touches())) Follow(touch);
    return;
  }
  std::vector<Held> leftOver;
  leftOver.swap(held);
  for (const Held& finger : leftOver) Release(finger, true);
}
