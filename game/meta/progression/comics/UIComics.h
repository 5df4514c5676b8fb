#pragma once
#include "game/monetisation/adverts/MapBannerBreak.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/time/Tween.h"

class AudioSource;
class Button;
class ComicsData;
class Image;
class Text;
struct Cadre;

// Plays a comic over the whole screen, frame by frame and page by page. The game stands still, so all is in real time.
class UIComics : public UIBase {
 public:
  std::vector<Ref<Image>> cadres;  // the places of a page's frames
  Ref<Image> background;
  Ref<Button> buttonSkip;
  Ref<Text> buttonTextSkip;
  Ref<AudioSource> sound, music;
  float fadeDuration = 1;
  FIELDS(UIComics, UIBase, cadres, background, buttonSkip, buttonTextSkip, sound, music, fadeDuration)

  Ref<ComicsData> CachedComics() const { return cachedComics; }
  void Init();
  void SetComics(Ref<ComicsData> data);
  void StopComics();
  void ChangeScene();
  void ChangeSceneOutside() { ChangeScene(); }
  void FadeComics(float value, float duration);
  void DestroyComics();
  static void BringBackGameMusic();

  void OnButtonClickGoToLevel();  // skips the rest
  OPERATIONS(UIBase, OnButtonClickGoToLevel)

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  Routine ShowingComics();
  Routine ShowingButtonSkip();
  void ShowCadre(const Cadre& cadre, Ref<Image> slot);
  void OfferSkip(bool isOffered, float duration);
  void Fade(Ref<Image> image, float alpha, float duration);
  void Finish();

  Ref<ComicsData> cachedComics;
  RoutineHandle showing, offeringSkip;
  Tween buttonTextFader;
  std::map<Image*, Tween> faders;
  MapBannerBreak bannerBreak;
  bool isFinished = false;
};
