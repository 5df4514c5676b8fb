#pragma once
#include <functional>

// What a window hands to its animation: how long it may take, and whom to tell when it begins and ends.
class AnimationArgs {
 public:
  float duration;
  void OnAnimationStart() const {
    if (onStart) onStart();
  }

 protected:
  AnimationArgs(float duration, std::function<void()> onStart) : duration(duration), onStart(std::move(onStart)) {}

 private:
  std::function<void()> onStart;
};

class OpenAnimationArgs : public AnimationArgs {
 public:
  OpenAnimationArgs(float duration, std::function<void()> onStart, std::function<void()> onEnd)
      : AnimationArgs(duration, std::move(onStart)), onEnd(std::move(onEnd)) {}
  void OnAnimationEnd() const {
    if (onEnd) onEnd();
  }

 private:
  std::function<void()> onEnd;
};

class CloseAnimationArgs : public AnimationArgs {
 public:
  CloseAnimationArgs(float duration, std::function<void()> onStart, std::function<void(bool)> onEnd)
      : AnimationArgs(duration, std::move(onStart)), onEnd(std::move(onEnd)) {}
  void OnAnimationEnd(bool destroyOnClosed) const {
    if (onEnd) onEnd(destroyOnClosed);
  }

 private:
  std::function<void(bool)> onEnd;
};
