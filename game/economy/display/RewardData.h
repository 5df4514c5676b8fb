#pragma once
#include <functional>
#include <optional>
#include <string>
#include "runtime/object/Ref.h"

class EffectData;
class Sprite;
class Transform;
namespace UI::CurrencyPanelsBase {
class ACurrencyPanel;
}

// What is heard while rewards fly. A continuous sound loops until its window closes.
class RewardSoundEffect {
 public:
  RewardSoundEffect() = default;
  RewardSoundEffect(std::string name, bool isContinuous)
      : soundName(std::move(name)), isContinuousSound(isContinuous) {}

  static RewardSoundEffect Coins() { return {"GetDonateCoins", true}; }
  static RewardSoundEffect Other() { return {"FlyingItemReward", false}; }

  std::string SoundName() const { return soundName.empty() ? Coins().soundName : soundName; }
  bool IsContinuousSound() const { return isContinuousSound; }

 private:
  std::string soundName;
  bool isContinuousSound = false;
};

// Somebody's counter, which rises while a reward flies to it.
class CustomCountSetter {
 public:
  CustomCountSetter(std::function<int()> getter, std::function<void(int)> setter)
      : getter(std::move(getter)), setter(std::move(setter)) {}

  int Amount() const { return getter(); }
  void SetAmount(int amount) const { setter(amount); }

 private:
  std::function<int()> getter;
  std::function<void(int)> setter;
};

// Where a reward flies that has no currency counter.
class CustomFlyingEffectTarget {
 public:
  explicit CustomFlyingEffectTarget(Ref<Transform> targetPosition) : targetPosition(targetPosition) {}
  explicit CustomFlyingEffectTarget(std::function<Ref<Transform>()> provider)
      : targetPositionProvider(std::move(provider)) {}

  Ref<EffectData> CustomFlyingEffect;  // none: its icon flies
  std::optional<::CustomCountSetter> CustomCountSetter;

  Ref<Transform> CustomTargetPosition() const {
    return targetPositionProvider ? targetPositionProvider() : targetPosition;
  }

 private:
  Ref<Transform> targetPosition;
  std::function<Ref<Transform>()> targetPositionProvider;
};

struct FlyingEffectSettings {
  Ref<UI::CurrencyPanelsBase::ACurrencyPanel> IndicatorAsTarget{};
  std::optional<CustomFlyingEffectTarget> CustomTarget{};
  std::function<void(float)> CustomAction{};  // when the flights start
};

// One card of a reward window: what it shows, and where that flies when it is taken.
struct RewardData {
  Ref<Sprite> Icon{};
  RewardSoundEffect SoundEffect = RewardSoundEffect::Coins();
  int Amount = 0;
  std::optional<::FlyingEffectSettings> FlyingEffectSettings{};
};
