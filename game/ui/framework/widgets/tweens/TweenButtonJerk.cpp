/*
 * Builds an endless sequence that shrinks a button, shakes it to and fro and sets it straight,
 * with a rest at either end.
 */
#include "game/ui/framework/widgets/tweens/ALoopTween.h"
#include "runtime/object/Transform.h"

namespace UI::Utils::TweenAnimations {

// A button wriggles now and then, to be noticed.
class TweenButtonJerk : public ALoopTween {
  FIELDS(TweenButtonJerk, ALoopTween)

 protected:
  ::Tween CreateTween() override;
};

::Tween TweenButtonJerk::CreateTween() {
  // The three passes, an odd number, end on the far side at scale 1.1 and 4 degrees, so a last
  // step has to lead back to 1 and 0.
  return ::Tween::Sequence()
      .Wait(0.75f)
      .Append(ScaleTo(transform, 0.9f, 0.1f))
      .Join(RotateLocalTo(transform, -4, 0.1f))
      .Append(ScaleTo(transform, 1.1f, 0.1f).Loops(3, ::Tween::BackAndForth))
      .Join(RotateLocalTo(transform, 4, 0.1f).Loops(3, ::Tween::BackAndForth))
      .Append(ScaleTo(transform, 1, 0.1f))
      .Join(RotateLocalTo(transform, 0, 0.1f))
      .Wait(0.75f)
      .Loops(::Tween::Endless);
}

}  // namespace UI::Utils::TweenAnimations
