#pragma once
#include <functional>
#include <stdexcept>

#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"

class SceneObject;

namespace AutoPlay {

// The player finds no way on: a screen does not answer, or a level can't be reached.
struct DeadEnd : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// All that the automatic player can do to the game: touch it, press the back key, and let time pass.
class Hands {
 public:
  static constexpr float frame = 1 / 60.0f;
  enum Finger { Index, AimingThumb, PedalThumb };

  // The function plays one frame of the game.
  explicit Hands(std::function<void()> playFrame) : playFrame(std::move(playFrame)) {}

  float Now() const { return static_cast<float>(frames) * frame; }
  void Frame();
  void Wait(float seconds);
  bool WaitUntil(const std::function<bool()>& test, float seconds);

  void Tap(Vector2 pixel);
  bool Tap(Ref<SceneObject> element);  // false when it is missing, or no touch reaches it
  void Drag(Vector2 from, Vector2 to, float seconds);
  void Back();

 private:
  std::function<void()> playFrame;
  long frames = 0;
};

}  // namespace AutoPlay
