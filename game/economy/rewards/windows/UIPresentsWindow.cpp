/*
 * Plays the opening of a present, from box to cards to rewards flying off. Initialize prepares
 * everything hidden and subscribes to Opening; from there each animation starts the next through
 * its callback, and the close button comes last. Closing runs once, blocks input, sends the
 * rewards flying and finishes a second later.
 */
#include "game/economy/rewards/windows/UIPresentsWindow.h"

#include "game/core/sound/SoundsManager.h"
#include "game/economy/chests/RewardCards.h"
#include "game/economy/chests/RewardFlights.h"
#include "game/economy/chests/UIPresentBox.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/controls/Button.h"

namespace Logic::Global::GameEvents {

void UIPresentsWindow::Initialize(const std::vector<RewardData>& rewardsData, const ResourcesPath<SceneObject>& box,
                                  bool withShopButton) {
  showShopButton = withShopButton;
  chest = UIPresentBox::Create(box, chestHolder);
  // The box stays hidden until OpenBox, so it is not seen before its animation.
  chest->object.SetActive(false);
  cards->Initialize(rewardsData);
  closeButton->object.SetActive(false);
  soundEffect = RewardFlights::ChooseSound(rewardsData);
  Opening.Add(this, &UIPresentsWindow::OpenBox);
  Closed.Add(this, &UIPresentsWindow::CloseOverlay);
}

void UIPresentsWindow::OpenBox(IWindow&) {
  if (showShopButton) shopButtonOverlay.Open(this, false);
  SetMusicFade(0, 1);
  chest->object.SetActive(true);
  chest->PlayAnimation([this] { DealCards(); }, UIPresentBox::Animation::OpenChest);
}

void UIPresentsWindow::DealCards() {
  cards->PlayAnimation(chest->CardsHolder(), [this] { closeButton->object.SetActive(true); });
}

void UIPresentsWindow::OnClickOnPanel() {
  // A tap may come before Initialize has made the chest.
  if (chest) chest->SpeedUpAnimation(5);
  cards->SpeedUpAnimation(5);
}

void UIPresentsWindow::InternalBack() {
  // The button's visibility doubles as the sign that the cards are dealt, so Back does nothing
  // until then.
  if (closeButton->object.ActiveSelf()) CloseWindow();
}

void UIPresentsWindow::CloseWindow() {
  // Lets the first call through and drops later ones, so the flights start once.
  if (std::exchange(isClosing, true)) return;
  ClickSoundPlay();
  RaycastBlocker().ActivationStack.Activate(Id());
  RewardFlights::Start(*this, *cards, soundEffect);
  CallAfter(1, Clock::Real, this, [this] {
    RewardFlights::End(*this, soundEffect);
    SetMusicFade(1, 1);
  });
}

void UIPresentsWindow::SetMusicFade(float volume, float duration) {
  if (isFadeMusic) SoundsManager::Instance().MusicVolumeFade(volume, duration);
}

}  // namespace Logic::Global::GameEvents
