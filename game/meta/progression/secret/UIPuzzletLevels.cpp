/*
 * Runs the controls around the secret-level puzzle: labels, arrows, information panel and play
 * button. SecretLevelManager's progress fills them at creation, and afterwards clicks, keys and
 * hub events drive them. A scroll click goes to PuzzleScrollController first, and its index then
 * decides the map number and which arrows stay in view. Once the puzzle is assembled the arrows
 * slide out and the play button appears; when the completion window has closed, a finger points at
 * that button.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/progression/secret/PuzzleScrollController.h"
#include "game/meta/progression/secret/PuzzleState.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/shop/ShopModeSwitcher.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/widgets/notices/UITips.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/sorting/ISortingOrderRange.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"
#include "runtime/time/Tween.h"

class Hashtable;

// What stands around the puzzle's board: the count of cards, the arrows, and the button that begins the secret level.
class UIPuzzletLevels : public UIBase {
 public:
  Ref<Text> valueCardText, mapNumberText, puzzleInfoText;
  Ref<RectTransform> panelPuzzleInfo, playButton, leftScrollButton, rightScrollButton;
  Ref<Button> mapCardInformerButton;
  Ref<UITips> tips;
  float durationAnim = 0.25f;
  float delayShowTutorial = 1.5f;
  FIELDS(UIPuzzletLevels, UIBase, valueCardText, mapNumberText, puzzleInfoText, panelPuzzleInfo, playButton,
         leftScrollButton, rightScrollButton, mapCardInformerButton, tips, durationAnim, delayShowTutorial)

  void OnButtonClickScrollRight();
  void OnButtonClickScrollLeft();
  void OnButtonClickGoToScene(const std::string& sceneName) override;
  void OnButtonClickGoToSecretLevel();
  void OnInformerButtonClick();
  OPERATIONS(UIBase, OnButtonClickScrollRight, OnButtonClickScrollLeft, OnButtonClickGoToSecretLevel)

  void SetPanelInfoText();
  void SetCardValueText();
  void SetMapNumberText();
  void SetButtonState();
  void SetCameraOrthographicSize();
  void CheckScrollButtonState();
  void ShowTips();
  void HideTips(bool immediately);

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void OnEventHolderPuzzleComplete(const Hashtable&);
  void OnEventHolderPuzzleCompletedWindowClosed(const Hashtable&) { StartRoutine(PointAtPlayButton()); }
  void OnEventHolderPuzzleScroll(const Hashtable& message);
  Routine DelayShowTutorial();
  Routine PointAtPlayButton();
  Tween Slide(Ref<RectTransform> element, Vector2 place);
  // Shown and hidden differ just in the sign of x: 50 brings the arrow in, -50 takes it out.
  Tween ShowArrow(Ref<RectTransform> arrow, bool isShown) { return Slide(arrow, {isShown ? 50.0f : -50.0f, 0}); }

  Vector2 panelPuzzleInfoPosSaved;
  Tween delatButtonScale, leaveSceneDelayer;
  bool isScrolling = false;  // the arrows are moving
};

// One key serves both the saved mark and the report to the tutorials. Renaming it would leave
// marks that are already saved under the old name.
static constexpr const char* playButtonKey = "SecretLevel_PlayButton";

void UIPuzzletLevels::OnCreated() {
  SetPanelInfoText();
  SetButtonState();
  HideTips(true);

  // With all cards collected the gameplay tutorial is asked for. Without them the hint about
  // missing cards is asked for instead, unless the gameplay tutorial has been completed before.
  TutorialManager& tutorials = TutorialManager::Instance();
  if (SecretLevelManager::Instance().IsCardsCollectComplete())
    tutorials.ShowTutorial(TutorialType::TutorialPuzzleGameplay);
  else if (!tutorials.IsTutorialComplete(TutorialType::TutorialPuzzleGameplay))
    tutorials.ShowTutorial(TutorialType::TutorialPuzzleCardNeed);

  GameMessages::SecretLevels_MapButtonClick();
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::SecretPuzzleEnter();
  Logic::Additional::ShopUnlockMessageManager::Instance().PuzzleSceneOpened();
  ShopModeSwitcher::SetModeOutside(ShopMode::Weapon);
}

// Each listener added here has its counterpart in OnDisabled; a new one must be put in both.
void UIPuzzletLevels::OnEnabled() {
  using enum GameEventType;
  EventManager::AddListener(ON_PUZZLE_COMPLETE, this, &Self::OnEventHolderPuzzleComplete);
  EventManager::AddListener(ON_PUZZLE_COMPLETED_WINDOW_CLOSED, this, &Self::OnEventHolderPuzzleCompletedWindowClosed);
  EventManager::AddListener(ON_PUZZLE_SCROLL, this, &Self::OnEventHolderPuzzleScroll);
  mapCardInformerButton->clicked.Add(this, &Self::OnInformerButtonClick);
}

void UIPuzzletLevels::OnDisabled() {
  using enum GameEventType;
  EventManager::RemoveListener(ON_PUZZLE_COMPLETE, this, &Self::OnEventHolderPuzzleComplete);
  EventManager::RemoveListener(ON_PUZZLE_COMPLETED_WINDOW_CLOSED, this,
                               &Self::OnEventHolderPuzzleCompletedWindowClosed);
  EventManager::RemoveListener(ON_PUZZLE_SCROLL, this, &Self::OnEventHolderPuzzleScroll);
  // The button is tested here, though not in OnEnabled, because it may already be gone when the
  // view is switched off.
  if (mapCardInformerButton) mapCardInformerButton->clicked.Remove(this, &Self::OnInformerButtonClick);
  // Stops the pending call that would switch on the play button's animator after this view is
  // disabled.
  delatButtonScale.Kill();
}

void UIPuzzletLevels::OnStart() {
  SetCameraOrthographicSize();
  // OnEventHolderPuzzleScroll takes its target height from this place, so it has to be read while
  // the panel still stands where the scene put it.
  panelPuzzleInfoPosSaved = panelPuzzleInfo->Place();
  CheckScrollButtonState();
}

// The arrow keys go through the same handlers as the buttons. Back leaves for the map, but not
// while a scene loads or while a window is open or opening.
void UIPuzzletLevels::OnFrame() {
  if (Input::KeyDown(Input::RightArrow)) OnButtonClickScrollRight();
  if (Input::KeyDown(Input::LeftArrow)) OnButtonClickScrollLeft();
  if (!Input::BackDown() || LoadingScreen::instance->IsLoading()) return;
  if (!WindowManager::Utility::IsAnyWindowOpened() && !IsWindowOpening()) OnButtonClickGoToScene("MapScene");
}

// What it shows

void UIPuzzletLevels::SetPanelInfoText() {
  // An assembled puzzle outranks the cards: its text is chosen whether or not the collection
  // counts as complete.
  const SecretLevelManager& progress = SecretLevelManager::Instance();
  const char* key = progress.IsCardsCollectComplete() ? "SecretLevel_4" : "SecretLevel_3";
  puzzleInfoText->text = LocalizationManager::GetTextByKey(progress.IsPuzzleComplete() ? "SecretLevel_5" : key);
}

void UIPuzzletLevels::SetCardValueText() {
  valueCardText->text = SecretLevelManager::CardsText(SecretLevelManager::Instance().GetCardsValue());
}

// Both numbers count from zero inside and from one on screen: index 0 with a last index of 4 reads
// "1 / 5".
void UIPuzzletLevels::SetMapNumberText() {
  mapNumberText->text = Format("{0} / {1}", PuzzleScrollController::Instance->IndexPuzzle() + 1,
                               SecretLevelManager::Instance().GetIndexLastSecretLevel() + 1);
}

// Sets everything that depends on whether the puzzle is assembled. Used at creation and again when
// the last piece falls into place, so it must work from either state.
void UIPuzzletLevels::SetButtonState() {
  bool isAssembled = SecretLevelManager::Instance().IsPuzzleComplete();
  Ref<Animator> attention = playButton->Get<Animator>();
  // The animator is held still first and starts after delayShowTutorial, so the button rests for a
  // moment before it draws the eye.
  attention->SetEnabled(false);
  SetCardValueText();
  playButton->object.SetActive(isAssembled);
  if (isAssembled)
    delatButtonScale = CallAfter(delayShowTutorial, Clock::Real, this, [attention] { attention->SetEnabled(true); });
  ShowArrow(leftScrollButton, !isAssembled);
  ShowArrow(rightScrollButton, !isAssembled);
}

// On a screen near 4:3 the board would lose its sides.
void UIPuzzletLevels::SetCameraOrthographicSize() {
  // The ratio is cut to whole hundredths: 4:3 gives 133 and gets the size 3.5, while 16:9 gives
  // 177 and keeps the camera's own size.
  Ref<Camera> camera = Camera::Main();
  if (int aspect = static_cast<int>(camera->Aspect() * 100); aspect >= 130 && aspect <= 140) camera->size = 3.5f;
}

// Refreshes the number at each call, but moves the arrows just when they are at rest and the
// puzzle is unfinished.
void UIPuzzletLevels::CheckScrollButtonState() {
  SetMapNumberText();
  // The exchange tests and raises the flag in one step, so a second call during the slide stops
  // here.
  if (std::exchange(isScrolling, true) || SecretLevelManager::Instance().IsPuzzleComplete()) return;
  int index = PuzzleScrollController::Instance->IndexPuzzle();
  // An arrow shows while there is a puzzle on its side: at index 0 of a last index 4, the left one
  // is out and the right one in. Both slides last equally long, so the end of the right one can
  // lower the flag for both.
  ShowArrow(leftScrollButton, index > 0);
  ShowArrow(rightScrollButton, index < SecretLevelManager::Instance().GetIndexLastSecretLevel()).OnEnd([this] {
    isScrolling = false;
  });
}

Tween UIPuzzletLevels::Slide(Ref<RectTransform> element, Vector2 place) {
  // Starts from where the element is now, so a slide that takes over from another goes on without
  // a jump.
  return TweenValue(element->Place(), place, durationAnim, [element](Vector2 at) { element->SetPlace(at); })
      .Owner(this);
}

void UIPuzzletLevels::ShowTips() { tips->Show(); }

void UIPuzzletLevels::HideTips(bool immediately) { tips->Hide(immediately); }

// Buttons

void UIPuzzletLevels::OnButtonClickScrollRight() {
  ClickSoundPlay();
  PuzzleScrollController::Instance->ScrollRight();
  CheckScrollButtonState();
}

void UIPuzzletLevels::OnButtonClickScrollLeft() {
  ClickSoundPlay();
  PuzzleScrollController::Instance->ScrollLeft();
  CheckScrollButtonState();
}

void UIPuzzletLevels::OnInformerButtonClick() {
  ClickSoundPlay();
  ShowTips();
}

void UIPuzzletLevels::OnButtonClickGoToScene(const std::string& sceneName) {
  // A delayer that is already set means the leave is under way; a second click or Back press does
  // nothing.
  if (leaveSceneDelayer) return;
  AnnouncePuzzle(PuzzleState::CLOSE);
  // The wait is as long as one slide, which gives the panels time to move out before loading
  // begins. The scene's name is captured by value because the caller's string may be gone by then.
  leaveSceneDelayer = CallAfter(durationAnim, Clock::Real, this, [this, sceneName] {
    ClickSoundPlay();
    LoadingScreen::instance->LoadScene(sceneName, true);
  });
}

void UIPuzzletLevels::OnButtonClickGoToSecretLevel() {
  TutorialManager& tutorials = TutorialManager::Instance();
  ClickSoundPlay();
  // The secret level is selected before the load is requested, so that the choice stands when
  // LevelScene starts.
  InitController::instance->SecretLevelSelected();
  tutorials.HideTutorial(TutorialType::TutorialPuzzleComplete);
  LoadingScreen::instance->LoadScene("LevelScene", true);
  GameMessages::SecretLevels_EnterLevel();
  Saved::SetInt(playButtonKey, 1);
  tutorials.TutorialClicked(TutorialManager::ShopTutorialState::SECRETLEVEL_PLAY, playButtonKey);
  tutorials.HideFinger();
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::SecretLevelEnter();
}

// What the board tells

void UIPuzzletLevels::OnEventHolderPuzzleScroll(const Hashtable& message) {
  PuzzleState state = message.Get<PuzzleState>("puzzleState");
  // NONE carries no change for the panel or the play button, so just the number and arrows are
  // brought up to date.
  if (state == PuzzleState::NONE) return CheckScrollButtonState();
  // ACTIVE puts the panel at its saved height and the button at 60; any other state mirrors them.
  // A saved y of 40 becomes -40, and the button goes to -60.
  float side = state == PuzzleState::ACTIVE ? 1 : -1;  // of the screen's lower edge
  Slide(panelPuzzleInfo, {0, side * panelPuzzleInfoPosSaved.y});
  Slide(playButton, {0, side * 60});
  if (state == PuzzleState::ACTIVE) SetPanelInfoText();
}

void UIPuzzletLevels::OnEventHolderPuzzleComplete(const Hashtable&) {
  SetButtonState();
  StartRoutine(DelayShowTutorial());
  SoundsManager::PlaySound("SecretMapCompleted");
  SetPanelInfoText();
}

Routine UIPuzzletLevels::DelayShowTutorial() {
  co_await Seconds(delayShowTutorial);
  TutorialManager::Instance().ShowTutorial(TutorialType::TutorialPuzzleComplete);
}

Routine UIPuzzletLevels::PointAtPlayButton() {
  // Gives the closing window a moment in real time before the button's position is read.
  co_await RealSeconds(0.1f);
  Vector3 place = playButton->Position();
  TutorialManager::Instance().ShowFinger(place.x, place.y, TutorialManager::ShopTutorialState::SECRETLEVEL_PLAY, 0.23f,
                                         nullptr, 0, 45, "UI");
  // The finger is looked up a frame after it was asked for, and may still be missing. Its lowest
  // sorting order goes one above the button's canvas, so an order of 5 gives 6 and the finger is
  // drawn over the button.
  co_await NextFrame();
  Ref<SceneObject> finger = TutorialManager::Instance().finger;
  if (Ref<ISortingOrderRange> range = finger ? finger->Get<ISortingOrderRange>() : nullptr)
    range->SortingOrder().SetLowerSortingOrder(Canvas::Of(*playButton)->order + 1);
}
