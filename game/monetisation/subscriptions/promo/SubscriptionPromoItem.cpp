/*
 * Switches one promo frame on and off, lets its animator continue past the idle pose, and plays
 * the sounds its clips request. Looping sounds are remembered in played until a clip, a forced
 * stop or the disabling of the object ends them.
 */
#include "game/monetisation/subscriptions/promo/SubscriptionPromoItem.h"

#include "game/monetisation/subscriptions/promo/SubscriptionPromoSound.h"
#include "runtime/animation/Animator.h"

namespace UI::Subscriptions {

Animator& SubscriptionPromoItem::OwnAnimator() const { return animator ? *animator : *Get<Animator>(); }

void SubscriptionPromoItem::EnableItem() {
  object.SetActive(true);
  OwnAnimator().SetEnabled(true);
}

void SubscriptionPromoItem::DisableItem() {
  OwnAnimator().SetEnabled(false);
  object.SetActive(false);
}

void SubscriptionPromoItem::ContinuePromo() { OwnAnimator().Trigger(TriggerProperty); }

void SubscriptionPromoItem::OnForceStopPromo() {
  OwnAnimator().SetEnabled(false);
  StopLoops();
}

void SubscriptionPromoItem::PlaySoundSettings(const std::string& path) {
  Ref<SubscriptionPromoSound> sound = Content::Load<SubscriptionPromoSound>(path);
  // A loop plays under this object's id so that it can be stopped later; a sound played once gets
  // 0 and is not recorded.
  sound->Play(sound->loop ? object.Id() : 0);
  if (sound->loop) played.push_back({sound, object.Id()});
}

void SubscriptionPromoItem::StopSoundSettings(const std::string& path) {
  auto loop = std::ranges::find(played, Content::Load<SubscriptionPromoSound>(path), &PlayedSounds::Sound);
  if (loop == played.end()) return;
  loop->Sound->Stop(loop->instanceId);
  played.erase(loop);
}

void SubscriptionPromoItem::StopLoops() {
  // The list is emptied first, so a forced stop followed by OnDisabled stops each loop once.
  for (const PlayedSounds& loop : std::exchange(played, {})) loop.Sound->Stop(loop.instanceId);
}

}  // namespace UI::Subscriptions
