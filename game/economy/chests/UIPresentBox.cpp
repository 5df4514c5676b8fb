/*
 * Plays the clips of a chest and the sounds that go with them. PlayAnimation picks the state and
 * the sound names and keeps the callback; the AnimationEvent methods then play those sounds and,
 * at the end, run the callback. One animation's sounds and callback are held at a time, so a new
 * one replaces those of the last.
 */
#include "game/economy/chests/UIPresentBox.h"

#include <algorithm>
#include <stdexcept>
#include <utility>
#include "game/core/sound/SoundsManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/renderers/SortingGroup.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Global::GameEvents {

UIPresentBoxAnimationExtensions::Names UIPresentBoxAnimationExtensions::Row(Animation animation) {
  switch (animation) {
    case Animation::OpenChest: return {"open", "PresentBox_Open", "PresentBox_Loop", "PresentBox_OpenChest"};
    case Animation::RevealClosedChest: return {"reveal-closed", "battlepass-ui-level-unlock", "", ""};
    case Animation::HideClosedChest: return {"hide-closed", "FireStone_Explosion", "", ""};
  }
  // A new Animation needs its row here, or PlayAnimation throws.
  throw std::logic_error("not implemented");
}

Ref<UIPresentBox> UIPresentBox::Create(const ResourcesPath<SceneObject>& path, Ref<Transform> parent) {
  return Copy(path.LoadFromResources(), parent)->Get<UIPresentBox>();
}

void UIPresentBox::OnCreated() {
  animator = Get<Animator>();
  // Off until PlayAnimation turns it on, so that no clip runs before one is asked for.
  animator->SetEnabled(false);
}

void UIPresentBox::OnDisabled() {
  for (const std::string& name : {sounds.Reveal, sounds.Loop})
    if (!name.empty()) SoundsManager::StopSound(name);
}

// A chest may come into its window after that was given its place among the others.
Ref<SortingGroup> UIPresentBox::CardsHolder() {
  if (Ref<Canvas> canvas = Canvas::Of(*this)) {
    cardsHolder->sortingLayer = canvas->sortingLayer;
    cardsHolder->order = canvas->order + 1;
  }
  return cardsHolder;
}

void UIPresentBox::PlayAnimation(std::function<void()> completed, Animation animation) {
  using Table = UIPresentBoxAnimationExtensions;
  // The old loop must stop before sounds is replaced, as its name is lost then.
  if (!sounds.Loop.empty()) SoundsManager::StopSound(sounds.Loop);
  animator->SetEnabled(true);
  animator->Play(Table::GetStateName(animation));
  onCompleted = std::move(completed);
  sounds = {Table::GetRevealSfxName(animation), Table::GetOpenSfxName(animation), Table::GetLoopSfxName(animation)};
  // An override replaces all three names, so one left empty is silent and does not fall back to
  // the table.
  auto own = std::ranges::find(overriddenSounds, animation, &OverridePerAnimaion::Animation);
  if (own != overriddenSounds.end()) sounds = own->Sounds;
}

void UIPresentBox::SpeedUpAnimation(float speedScale) { animator->speed = speedScale; }

void UIPresentBox::AnimationEvent_PlayRevealSound() {
  if (!sounds.Reveal.empty()) SoundsManager::PlaySound(sounds.Reveal);
}

void UIPresentBox::AnimationEvent_PlayLoopSound() {
  if (!sounds.Loop.empty()) SoundsManager::PlaySound(sounds.Loop, SoundRepeat::Loop, {.volume = 0.35f});
}

void UIPresentBox::AnimationEvent_PlayOpenSound() {
  if (!sounds.Open.empty()) SoundsManager::PlaySound(sounds.Open, {.volume = 0.35f});
}

void UIPresentBox::AnimationEvent_Completed() {
  // The callback is taken out before it runs, so it may start the next animation and the one set
  // there is kept.
  if (auto completed = std::exchange(onCompleted, nullptr)) completed();
}

}  // namespace Logic::Global::GameEvents
