/*
 * Shows one bonus level and starts it on a click. SetState compares the stars with the need and
 * sets the chain and the count; a click then either loads the level or shakes the chain. The
 * number on its island is turned into one over all islands, and results and saved keys go by that,
 * so the current island must be known before OnCreated.
 */
#include "game/meta/map/bonus/BonusLevelItem.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/meta/map/MainMapController.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

void BonusLevelItem::OnCreated() { levelNumberLabel->text = std::to_string(GetBonusLevelIndex() + 1); }

int BonusLevelItem::GetBonusLevelIndex() const {
  // The second level of an island whose first episode index is 5 gets 2 - 1 + 5 = 6, and its label
  // reads 7.
  return levelIndex - 1 + MainMapController::instance->CurrentIsland()->GetAbsoluteFirstEpisodeIndex();
}

void BonusLevelItem::SetState(int valueStars, int starsNeed) {
  // Stored first, as SetText below reads it.
  valueStarsNeed = starsNeed;
  SetLocked(valueStars < starsNeed);
  SetText(!isLocked, valueStars);
}

void BonusLevelItem::SetText(bool isStarsValueFill, int valueStars) {
  // Once the need is met the count stops there: 41 stars for a need of 30 read 30/30, while 12
  // read 12/30.
  valueStarsText->text = Format("{0}/{1}", isStarsValueFill ? valueStarsNeed : valueStars, valueStarsNeed);
}

void BonusLevelItem::SetStars(Ref<Sprite> spriteStar, Ref<Sprite> itemSprite) {
  int earned = Logic::Global::DataManager::instance->GetBonusLevelStatistics(GetBonusLevelIndex());
  for (int i = 0; i < earned; i++) stars.at(i)->sprite = spriteStar;
  // A level that was begun loses its mark even if it brought no star.
  if (earned > 0 || Saved::Has(EnteredKey(GetBonusLevelIndex()))) mark->SetActive(false);
  if (earned > 0 && itemBack) itemBack->sprite = itemSprite;
}

void BonusLevelItem::PartialSeasonBlock() { SetLocked(true); }

void BonusLevelItem::SetLocked(bool locked) {
  isLocked = locked;
  chain->SetActive(locked);
  // Unlocking does not bring the mark back; it is only ever hidden in this class.
  if (locked) mark->SetActive(false);
}

void BonusLevelItem::OnButtonClickLoadBonusLevel() {
  if (!isLocked) {
    ClickSoundPlay();
    // isAnimPlay below keeps further clicks from starting the chain's shake anew.
    LoadBonusLevel();
  } else if (!isAnimPlay) {
    SoundsManager::PlaySound("ChainshotProjectile");
    StartRoutine(LockAnim());
  }
}

Routine BonusLevelItem::LockAnim() {
  Ref<Animator> animator = chain->Get<Animator>();
  animator->Play("Lock");
  isAnimPlay = true;
  co_await NextFrame();  // till then it tells the length of the state before
  co_await Seconds(animator->StateLength());
  animator->Play("None");
  isAnimPlay = false;
}

void BonusLevelItem::LoadBonusLevel() {
  if (LoadingScreen::instance->IsLoading()) return;
  int index = GetBonusLevelIndex();
  // Must come before the key is saved on the next line, or the first entry could no longer be told
  // from later ones.
  if (index == 0 && !Saved::Has(EnteredKey(0))) TutorialManager::Instance().TutorialClicked(EnteredKey(0), true);
  Saved::SetInt(EnteredKey(index), 1);
  InitController::instance->BonusLevelSelected(index);
  LoadingScreen::instance->LoadScene("LevelScene", true);
}
