// The tweens that move, turn and size a transform. Each takes "&*what", so that without one the call fails and not the
// first frame.
#include "runtime/Log.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/TweenRun.h"

namespace {
// From the value that it has when the tween begins.
template <class T, class Get, class Set>
Tween Change(Ref<Transform> what, T to, float seconds, Get get, Set set) {
  return Tween::Make(&*what, seconds, [what, to, get, set, from = std::optional<T>()](float share) mutable {
    if (!from) from = std::invoke(get, *what);
    std::invoke(set, *what, detail::Between(*from, to, share));
  });
}

// The same for angles: each takes the shortest way to its end.
template <class T, class Get, class Set>
Tween Rotate(Ref<Transform> what, T to, float seconds, Get get, Set set) {
  auto turnBetween = [](T from, T to) {
    if constexpr (std::is_same_v<T, float>)
      return DeltaAngle(from, to);
    else
      return Vector3(DeltaAngle(from.x, to.x), DeltaAngle(from.y, to.y), DeltaAngle(from.z, to.z));
  };
  return Tween::Make(&*what, seconds,
                     [what, to, get, set, turnBetween, from = std::optional<T>(), turn = T()](float share) mutable {
                       if (!from) {
                         from = std::invoke(get, *what);
                         turn = turnBetween(*from, to);
                       }
                       std::invoke(set, *what, *from + turn * share);
                     });
}
}  // namespace

Tween MoveTo(Ref<Transform> what, Vector3 place, float seconds) {
  return Change(what, place, seconds, &Transform::Position, &Transform::SetPosition);
}
Tween MoveXTo(Ref<Transform> what, float x, float seconds) {
  return Change(
      what, x, seconds, [](Transform& at) { return at.Position().x; },
      [](Transform& at, float now) {
        at.SetPosition({now, at.Position().y, at.Position().z});
      });
}
Tween MoveYTo(Ref<Transform> what, float y, float seconds) {
  return Change(
      what, y, seconds, [](Transform& at) { return at.Position().y; },
      [](Transform& at, float now) {
        at.SetPosition({at.Position().x, now, at.Position().z});
      });
}
Tween MoveLocalTo(Ref<Transform> what, Vector3 place, float seconds) {
  return Change(what, place, seconds, &Transform::LocalPosition, &Transform::SetLocalPosition);
}
Tween MoveLocalXTo(Ref<Transform> what, float x, float seconds) {
  return Change(
      what, x, seconds, [](Transform& at) { return at.LocalPosition().x; },
      [](Transform& at, float now) {
        at.SetLocalPosition({now, at.LocalPosition().y, at.LocalPosition().z});
      });
}
Tween MoveLocalYTo(Ref<Transform> what, float y, float seconds) {
  return Change(
      what, y, seconds, [](Transform& at) { return at.LocalPosition().y; },
      [](Transform& at, float now) {
        at.SetLocalPosition({at.LocalPosition().x, now, at.LocalPosition().z});
      });
}

Tween MoveAlong(Ref<Transform> what, PathShape shape, std::vector<Vector3> points, float seconds) {
  auto travel = std::make_shared<TweenRun::Travel>();
  auto show = [what, travel, shape, points = std::move(points), path = std::optional<Path>(),
               told = -1](float share) mutable {
    if (!path) path.emplace(shape, what->Position(), points);
    what->SetPosition(path->At(share));
    if (travel->turned) what->SetAngle(path->Heading(share) + *travel->turned);
    int reached = path->Reached(share);
    if (reached < told) told = -1;  // it began anew
    while (told < reached && travel->onPoint) {
      told++;
      auto tell = travel->onPoint;  // it may replace itself
      Guarded("tween", [&] { tell(told); });
    }
  };
  Tween tween = Tween::Make(&*what, seconds, show).Ease(Ease::Linear);
  TweenRun::Of(tween)->travel = travel;
  return tween;
}

Tween RotateTo(Ref<Transform> what, Vector3 degrees, float seconds) {
  return Rotate(what, degrees, seconds, &Transform::Angles, &Transform::SetAngles);
}
Tween RotateTo(Ref<Transform> what, float degrees, float seconds) {
  return Rotate(what, degrees, seconds, &Transform::Angle, &Transform::SetAngle);
}
Tween RotateLocalTo(Ref<Transform> what, Vector3 degrees, float seconds) {
  return Rotate(what, degrees, seconds, &Transform::LocalAngles, &Transform::SetLocalAngles);
}
Tween RotateLocalTo(Ref<Transform> what, float degrees, float seconds) {
  return Rotate(what, degrees, seconds, &Transform::LocalAngle, &Transform::SetLocalAngle);
}
Tween Spin(Ref<Transform> what, float degrees, float seconds) {
  return Tween::Make(&*what, seconds, [what, degrees, from = std::optional<float>()](float share) mutable {
    if (!from) from = what->LocalAngle();
    what->SetLocalAngle(*from + degrees * share);
  });
}

Tween ScaleTo(Ref<Transform> what, Vector3 scale, float seconds) {
  return Change(what, scale, seconds, &Transform::LocalScale, &Transform::SetLocalScale);
}
Tween ScaleTo(Ref<Transform> what, float scale, float seconds) {
  return ScaleTo(what, Vector3{scale, scale, scale}, seconds);
}

namespace {
// Adds what "offset" gives to the value that it has when the tween begins.
template <class Get, class Set, class Offset>
Tween Sway(Ref<Transform> what, float seconds, Get get, Set set, Offset offset) {
  return Tween::Make(&*what, seconds,
                     [=, from = std::optional<Vector3>()](float share) mutable {
                       if (!from) from = std::invoke(get, *what);
                       std::invoke(set, *what, *from + offset(share));
                     })
      .Ease(Ease::Linear);
}

int Swings(int perSecond, float seconds) { return std::max(1, RoundToInt(static_cast<float>(perSecond) * seconds)); }

// The places between which a shake jumps, from none to none.
auto Jolts(Vector3 strength, float seconds, Shaking how) {
  static Random chance;  // its own: how much the picture shakes must not change what the game draws
  int count = Swings(how.jolts, seconds);
  std::vector<Vector3> places(1);
  float angle = chance.Range(0.0f, 360.0f);
  for (int i = 1; i <= count; i++) {
    angle += 180 + chance.Range(-how.randomness, how.randomness);
    Vector2 direction = Direction(angle);
    float force = how.fades ? 1 - static_cast<float>(i - 1) / static_cast<float>(count) : 1;
    places.push_back(Vector3{direction.x, direction.y, i % 2 == 0 ? -1.0f : 1.0f} * strength * force);
  }
  places.emplace_back();
  return [places](float share) {
    float at = Clamp01(share) * static_cast<float>(places.size() - 1);
    size_t index = std::min(static_cast<size_t>(at), places.size() - 2);
    return Lerp(places[index], places[index + 1], at - static_cast<float>(index));
  };
}

auto Blow(Vector3 blow, float seconds, int swings, float elasticity) {
  return [blow, elasticity, count = static_cast<float>(Swings(swings, seconds))](float share) {
    float at = std::min(Clamp01(share) * count, count);
    float swing = std::min(std::floor(at), count - 1);
    float side = static_cast<int>(swing) % 2 == 0 ? 1 : -elasticity;
    return blow * (side * (1 - swing / count) * std::sin((at - swing) * Pi));
  };
}
}  // namespace

Tween ShakePosition(Ref<Transform> what, Vector3 strength, float seconds, Shaking how) {
  return Sway(what, seconds, &Transform::LocalPosition, &Transform::SetLocalPosition, Jolts(strength, seconds, how));
}
Tween ShakeRotation(Ref<Transform> what, Vector3 degrees, float seconds, Shaking how) {
  return Sway(what, seconds, &Transform::LocalAngles, &Transform::SetLocalAngles, Jolts(degrees, seconds, how));
}
Tween PunchPosition(Ref<Transform> what, Vector3 blow, float seconds, int swings, float elasticity) {
  return Sway(what, seconds, &Transform::LocalPosition, &Transform::SetLocalPosition,
              Blow(blow, seconds, swings, elasticity));
}
Tween PunchRotation(Ref<Transform> what, Vector3 degrees, float seconds, int swings, float elasticity) {
  return Sway(what, seconds, &Transform::LocalAngles, &Transform::SetLocalAngles,
              Blow(degrees, seconds, swings, elasticity));
}
Tween PunchScale(Ref<Transform> what, Vector3 blow, float seconds, int swings, float elasticity) {
  return Sway(what, seconds, &Transform::LocalScale, &Transform::SetLocalScale,
              Blow(blow, seconds, swings, elasticity));
}
