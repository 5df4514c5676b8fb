/*
 * Plays a short bounce on a press and holds the pausers of the other tweens under its own id until
 * the bounce ends.
 */
#include "game/ui/framework/widgets/tweens/TweenButtonPressed.h"

#include "runtime/object/SceneObject.h"

namespace UI::Utils::TweenAnimations {

::Tween TweenButtonPressed::CreateTween() {
  return ScaleTo(transform, 1.2f, 0.1f).Loops(2, ::Tween::BackAndForth).Ease(Ease::OutExpo).Keep().Owner(this);
}

void TweenButtonPressed::OnPointerDown() {
  if (!TryPlay()) return;
  std::vector<Ref<ITweenAnimation>> others = GetAll<ITweenAnimation>();
  // Its own pauser is left out, or it would stop the bounce just started.
  std::erase_if(others, [this](const Ref<ITweenAnimation>& other) { return other.Get() == this; });
  for (const Ref<ITweenAnimation>& other : others) other->TweenPauser().Activate(Id());
  Tween().OnEnd([others, id = Id()] {
    // Some of them may be gone by the time the bounce ends, hence the check of each reference.
    for (const Ref<ITweenAnimation>& other : others)
      if (other) other->TweenPauser().TryDeactivate(id);
  });
}

}  // namespace UI::Utils::TweenAnimations
