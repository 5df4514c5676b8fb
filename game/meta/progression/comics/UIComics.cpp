/*
 * Shows the pages of one comic in timed routines and then hands the game back. SetComics starts
 * two of them: one brings in frames and fades out pages, the other offers the skip button after a
 * delay. Both the last page and a click end in StopComics, which closes the window or loads a
 * scene and then calls Finish; OnDestroyed calls Finish if that has not happened. Finish marks the
 * comic as watched, so a skipped one counts as well.
 */
#include "game/meta/progression/comics/UIComics.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/audio/Sound.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"

using Logic::Global::DataManager;

namespace {
void PlayCadreClip(Ref<AudioSource> source, Ref<Sound> clip, float volume) {
  // Without a clip the former one is left alone and only the volume glides to the new value.
  if (clip) {
    source->clip = clip;
    source->Play();
  }
  FieldTo(source, &AudioSource::volume, volume, 1).Clock(Clock::Real);
}

void LeaveComicsFor(SceneIndex scene) { LoadingScreen::instance->LoadScene(ToText(scene), false); }
}  // namespace

void UIComics::OnCreated() {
  bannerBreak.Begin();
  Get<Canvas>()->camera = Camera::Main();
  Init();
  FadeComics(0, 0);
  // This must follow FadeComics, which clears the images below the window.
  background->color.a = 1;
}

// A change of scene may cut it short, and windows and lessons must not wait for it for ever.
void UIComics::OnDestroyed() {
  SoundsManager::BackgroundMusicStack.StopMusic(*this);
  if (cachedComics && !isFinished && ComicsManager::instance) Finish();
}

void UIComics::Init() {
  for (Ref<Image> slot : cadres) slot->color.a = 0;
  buttonSkip->interactable = false;
  buttonTextFader.Kill();
  buttonTextSkip->color.a = 0;
}

void UIComics::SetComics(Ref<ComicsData> data) {
  // Both routines read cachedComics, so it is set before they start.
  cachedComics = data;
  SoundsManager::BackgroundMusicStack.PlayMusic(*this, "");  // silence below its own
  showing = StartRoutine(ShowingComics());
  offeringSkip = StartRoutine(ShowingButtonSkip());
}

Routine UIComics::ShowingComics() {
  co_await RealSeconds(cachedComics->delayShowingFirstCadre);
  for (const Page& page : cachedComics->pages) {
    // Frames of a page stay up together: with three of 2 seconds each, the page starts to fade
    // after 6. A page with more frames than there are slots makes at() throw.
    for (size_t i = 0; i < page.cadres.size(); i++) {
      ShowCadre(page.cadres[i], cadres.at(i));
      co_await RealSeconds(page.cadres[i].durationShowing);
    }
    for (size_t i = 0; i < page.cadres.size(); i++) Fade(cadres[i], 0, page.cadres[i].durationFadeEffect);
    // The next page uses the same slots, and a frame's fade that outlasts this wait is cut off
    // when its slot is filled again.
    co_await RealSeconds(page.durationFadeEffect);
  }
  StopComics();
}

void UIComics::ShowCadre(const Cadre& cadre, Ref<Image> slot) {
  slot->sprite = cadre.CadreSprite();
  Fade(slot, 1, cadre.durationFadeEffect);
  PlayCadreClip(sound, cadre.SoundClip(), cadre.soundVolume);
  if (DataManager::GetMusicState()) PlayCadreClip(music, cadre.MusicClip(), cadre.musicVolume);
}

Routine UIComics::ShowingButtonSkip() {
  co_await RealSeconds(cachedComics->delayShowingButtonSkip);
  OfferSkip(true, 1);
}

void UIComics::OfferSkip(bool isOffered, float duration) {
  buttonSkip->interactable = isOffered;
  buttonTextFader.Kill();
  buttonTextFader = FadeTo(buttonTextSkip, isOffered ? 1 : 0, duration).Clock(Clock::Real);
}

void UIComics::FadeComics(float value, float duration) {
  for (Ref<Image> image : GetAllBelow<Image>()) Fade(image, value, duration);
}

void UIComics::Fade(Ref<Image> image, float alpha, float duration) {
  // Each image has one tween. The old one is killed first, or two would pull at the same alpha.
  Tween& fader = faders[image.Get()];
  fader.Kill();
  if (duration > 0)
    fader = FadeTo(image, alpha, duration).Clock(Clock::Real);
  else
    image->color.a = alpha;
}

// The end

void UIComics::OnButtonClickGoToLevel() {
  ClickSoundPlay();
  StopComics();
}

void UIComics::StopComics() {
  showing.Stop();
  // Without this the delayed routine could offer the button again after the end.
  offeringSkip.Stop();
  if (!cachedComics->isNeedGoingToNewScene) {
    DestroyComics();
  } else if (cachedComics->comicsType == ComicsStoryType::PreIntro) {
    ChangeScene();
  } else {
    // levelIndex counts from 1, LevelSelected from 0.
    InitController::instance->LevelSelected(cachedComics->levelIndex - 1);
    LeaveComicsFor(cachedComics->GoToScene);
  }
  OfferSkip(false, 0.5f);
  FieldTo(music, &AudioSource::volume, 0, 0.5f).Clock(Clock::Real);
  Finish();
}

void UIComics::Finish() {
  isFinished = true;
  // The manager owns the call, as this window may be gone by then. The 0.7 seconds outlast the 0.5
  // in which StopComics fades the comic's music.
  CallAfter(0.7f, Clock::Real, ComicsManager::instance, &BringBackGameMusic);
  ComicsManager::instance->HideComics(cachedComics->comicsType);
}

void UIComics::BringBackGameMusic() { SoundsManager::Instance().MusicVolumeFade(0.75f, 1.5f); }

void UIComics::ChangeScene() {
  // A player who has opened a level after the first goes to the main scene; a new one has level 0
  // selected and goes to the comic's own scene.
  if (DataManager::instance->LastOpenedLevel != 0) return LeaveComicsFor(SceneIndex::MainScene);
  InitController::instance->LevelSelected(0);
  LeaveComicsFor(cachedComics->GoToScene);
}

void UIComics::DestroyComics() {
  FadeComics(0, fadeDuration);
  // The pause ends only when the fade is over, though IsPlaying turns false as soon as Finish
  // runs.
  CallAfter(fadeDuration, Clock::Real, this, [this] {
    Destroy(Ref<SceneObject>(object));
    PauseStack::ForceRestoreAndUnpause();
    bannerBreak.End();
  });
}
