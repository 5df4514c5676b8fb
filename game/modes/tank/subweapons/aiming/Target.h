#pragma once
#include <optional>

#include "runtime/object/SceneObject.h"

namespace AutomaticWeapons {

class TargetDeactivationTokenSource;

// Tells a target that it is no longer worth a shot.
struct TargetDeactivationToken {
  static TargetDeactivationToken None() { return {}; }
  bool CanBeDeactivated() const { return source != nullptr; }
  bool IsDeactivationRequested() const;

  std::shared_ptr<TargetDeactivationTokenSource> source;
};

// Ends all targets that hold its token, for good: when told to, or once its test is found to hold.
class TargetDeactivationTokenSource : public std::enable_shared_from_this<TargetDeactivationTokenSource> {
 public:
  std::function<bool()> LazyDeactivationPredicate;

  TargetDeactivationToken Token() { return {shared_from_this()}; }
  void Deactivate() { isDeactivated = true; }
  bool IsDeactivationRequested() {
    if (!isDeactivated && LazyDeactivationPredicate) isDeactivated = LazyDeactivationPredicate();
    return isDeactivated;
  }

 private:
  bool isDeactivated = false;
};

inline bool TargetDeactivationToken::IsDeactivationRequested() const {
  return CanBeDeactivated() && source->IsDeactivationRequested();
}

// What a sub-weapon shoots at: an object, or a bare place.
class Target {
 public:
  Target(Ref<SceneObject> object, TargetDeactivationToken token) : object(object), token(std::move(token)) {}
  Target(Vector2 position, TargetDeactivationToken token) : absolutePosition(position), token(std::move(token)) {}

  Vector2 Position() const { return object ? Vector2(object->transform.Position()) : absolutePosition; }
  bool IsActive() const { return !token.IsDeactivationRequested() && object && object->IsActive(); }

 private:
  Ref<SceneObject> object;
  Vector2 absolutePosition;
  TargetDeactivationToken token;
};

class ITargetSelector {
 public:
  virtual ~ITargetSelector() = default;
  virtual bool IsFound() const = 0;  // it may have been destroyed since, as long as its object exists
  virtual const std::optional<AutomaticWeapons::Target>& Target() const = 0;
};

}  // namespace AutomaticWeapons
