#pragma once
#include <functional>
#include <initializer_list>
#include <optional>

#include "game/core/extensions/CollectionExtensions.h"
#include "runtime/object/SceneObject.h"
#include "runtime/storage/Json.h"
#include "runtime/time/Tween.h"

class Animator;
class AssetBundleEnemyData;
class Body;
class ParticleSystem;
class RectTransform;
class Sprite;
class TrailRenderer;
class WeaponController;
struct CountedFlyingReward;
struct FlyingReward;
struct JointMotor;
struct TimeSpan;
enum class GameSide : int;
enum class SceneIndex : int;
namespace UIWindowManager {
class SceneType;
}

// Small things that many parts of the game ask for. game/core/util/helper has a file for each subject.
class Helper {
 public:
  // Scenes

  static SceneIndex GetActiveScene();
  static bool IsActiveScene(SceneIndex scene);
  static bool IsActiveScene(std::initializer_list<SceneIndex> scenes);  // any of them
  // One that is fought in.
  static bool IsGameScene(SceneIndex scene);
  static bool IsActiveSceneIsGameScene() { return IsGameScene(GetActiveScene()); }
  static bool IsMultiplayer();
  static bool IsMultiplayerAvailable() { return false; }

  // Rewards that fly to a counter (helper/FlyingReward.h): Helper::FlyMoney({.startPos = chest, .targetPos = purse})

  static Ref<SceneObject> FlyMoney(const FlyingReward& how);
  static Ref<SceneObject> FlyMoney(Ref<Sprite> icon, FlyingReward how);
  static Ref<SceneObject> FlyMoneyByDuration(const CountedFlyingReward& how);

  // Messages to the player

  // At once, unless another window is just opening.
  static void ShowInfoWindow(const std::string& title, const std::string& infoText,
                             std::function<void()> windowOpened = {});
  static void EnqueueInfoWindow(const UIWindowManager::SceneType& sceneIndex, const std::string& title,
                                const std::string& infoText, std::function<void()> windowOpened = {});
  // For so many real seconds.
  static void ShowNotification(const std::string& type, const std::string& text, float duration = 2);
  static void ShowErrorNotification(const std::string& error, float duration = 2) {
    ShowNotification("Error", error, duration);
  }
  static void ShowSuccessNotification(const std::string& text, float duration = 2) {
    ShowNotification("Success", text, duration);
  }

  // The battlefield

  // Of a point of the viewport, mirrored for a player who does not play left-handed.
  static Vector2 GetWorldPosition(float viewportX, float viewportY);
  // From where to where enemies may stand.
  static Vector2 GetEmptyFieldXSizePositions();
  // Left, top, right and bottom of where the player's weapon stands; zeros when there is none.
  static Vector4 GetPlayerZoneBounds();
  static bool IsPointInPlayerZone(Vector2 point);
  // The places at which dirt may splash on the screen.
  static void CreateScreenGrid();
  // The scale at which this sprite covers the view.
  static Vector2 GetCameraSize(const Sprite& light);
  // Of units that move, the part that shows whether they can be hurt.
  static Ref<Transform> GetClosestTarget(const std::vector<Ref<WeaponController>>& targets, Vector3 oroginPosition);
  static int GetPlayerSideIndex(GameSide side);  // -1 for no player

  // Angles, in degrees, and motion

  enum class ChangeValueSide { Increment = 1, Decrement = -1 };

  static Vector3 AngleToVector(float angle) { return Direction(angle); }
  // From 0 … 360 to -180 … 180.
  static float NormalizeAngle(float angle) { return angle > 180 ? angle - 360 : angle; }
  static float GetRigidbodyCorrectAngle(const Body& body);
  static float GetNextAngle(const Body& body);  // a frame from now
  // Turns it so far that the direction "eye" points at the target.
  static void LookAt2D(Transform& me, Vector2 eye, Vector2 target);
  static void LookAt2D(Transform& me, Vector2 eye, const Transform& target) { LookAt2D(me, eye, target.Position()); }
  static ChangeValueSide GetChangeValueSide(float actualValue, float finalValue);
  static bool IsValueDestination(float actualValue, float finalValue, ChangeValueSide type);
  static float GetDurationBySpeed(const std::vector<Vector3>& path, float speed);
  static bool IsPositionInRangeX(float position, float leftBorder, float rightBorder) {
    return leftBorder <= position && position <= rightBorder;
  }
  static Vector3 ToVector3(Vector2 vector2) { return vector2; }
  static void CreateMotor(JointMotor& motor2D, float speed, float torque);
  // Beside the middle of the way, to its left.
  static Vector2 GetCurvePoint(Vector2 pos1, Vector2 pos2, float offset);
  static Tween FlyObject(SceneObject& obj, Vector2 startPos, Vector2 targetPos, float duration);

  // Looks

  static RectTransform& SetHeight(RectTransform& rectTransform, float height);
  static RectTransform& SetWidth(RectTransform& rectTransform, float width);
  static RectTransform& SetAnchorX(RectTransform& rectTransform, float xPos);
  static RectTransform& SetAnchorY(RectTransform& rectTransform, float yPos);
  template <class Colored>
  static Colored& SetAlpha(Colored& target, float alpha) {
    target.color.a = alpha;
    return target;
  }
  static TrailRenderer& SetAlpha(TrailRenderer& target, float alpha);
  // Of all particle systems on it and below it.
  static void SetColor(SceneObject& obj, Color color);
  static ParticleSystem& SetEmissionState(ParticleSystem& system, bool state);
  static void ChangeLayersRecursively(Transform& trs, int layer) { trs.object.SetLayerBelow(layer); }
  // By their names, numbers as numbers; empty ones last.
  static void SortSpritesArray(std::vector<Ref<Sprite>>& sprites);

  // Takes the sprites out of the templates of these enemies.
  static void RemoveBundleDependency(Ref<AssetBundleEnemyData> enemyData);

  struct Sprites {
    static Ref<Sprite> LoadByName(const std::string& atlasPath, const std::string& spriteName);
  };

  // Animators

  template <class SomeAnimator, class Kind>
  static bool HasParameterAnimator(SomeAnimator& self, std::string_view name, Kind type) {
    return self.Has(name, type);
  }
  // Only where there is such a truth value.
  static void SetAnimBoolState(const Component& beside, std::string_view parameterName, bool state);
  template <class T>
  static void SetAnimBoolState(const std::vector<Ref<T>>& objects, std::string_view parameterName, bool state) {
    for (const Ref<T>& component : NotNull(objects)) SetAnimBoolState(*component, parameterName, state);
  }
  static bool IsAnimationPlaying(Animator& animator, std::string_view animName);  // or about to

  // Components

  // The fields that both have; with names given, only those.
  static void CopyComponent(Component& original, Component& destComp,
                            const std::vector<std::string>& fieldForCopy = {});
  template <class T>
  static bool DestroyComponent(SceneObject& obj) {
    Ref<T> component = obj.Get<T>();
    if (component) Destroy(Ref<Component>(component));
    return static_cast<bool>(component);
  }
  // The new one takes over the fields of the old one.
  template <class FirstComponent, class SecondComponent>
  static bool ChangeComponent(SceneObject& obj) {
    Ref<FirstComponent> old = obj.Get<FirstComponent>();
    DestroyComponent<FirstComponent>(obj);
    Ref<SecondComponent> added = obj.Add<SecondComponent>();
    if (old) CopyComponent(*old, *added);
    return static_cast<bool>(added);
  }

  // Lists and chance. Taking an element from an empty list throws.

  template <class List>
  static ElementOf<List> GetRandom(const List& source, Random& random = Random::Shared()) {
    return RandomElement(source, random);
  }
  template <class List>
  static ElementOf<List> CutRandom(List& source) {
    return PopRandom(source);
  }
  // The last one when no weight is above 0.
  static int GetRandomWeightedIndex(const std::vector<int>& weights);
  // A shuffled copy, made with a source of chance of its own.
  template <class List>
  static List ShuffleArray(List array) {
    Random own(static_cast<uint64_t>(Random::Shared().Range(0, INT_MAX)));
    Shuffle(array, own);
    return array;
  }
  // -1 when none passes.
  template <class Sequence, class Predicate>
  static int IndexOf(const Sequence& source, Predicate predicate) {
    auto found = std::find_if(std::begin(source), std::end(source), predicate);
    return found == std::end(source) ? -1 : static_cast<int>(std::distance(std::begin(source), found));
  }
  template <class List>
  static ElementOf<List> Last(const List& list) {
    return *detail::PlaceIn(list, static_cast<int>(std::size(list)) - 1);
  }
  // Of a daily reward: its type and count, and nothing else.
  template <class Prize>
  static Prize Copy(const Prize& original) {
    return Prize(original.prizeType, original.prizeCount);
  }
  template <class Prize>
  static std::vector<Prize> Copy(std::vector<Prize> original) {
    for (Prize& prize : original) prize = Copy(prize);
    return original;
  }
  template <class Enumeration>
  static int GetCountOfEnumElements() {
    return static_cast<int>(NamesOf(Enumeration{}).entries.size());
  }

  // Files, by their full paths. Writing and reading throw what goes wrong; an old file then still stands.

  template <class Record>
  static void CreateJsonFile(const Record& data, const std::string& filePath) {
    WriteText(ToJson(data), filePath);
  }
  template <class Record>
  static Routine CreateJsonFileAsync(Record data, std::string filePath) {
    CreateJsonFile(data, filePath);
    co_await NextFrame(2);
  }
  // Nothing when there is no such file.
  template <class Record>
  static std::optional<Record> ReadJsonFile(const std::string& filePath) {
    std::optional<std::string> text = ReadText(filePath);
    return text ? std::optional(FromJson<Record>(*text)) : std::nullopt;
  }
  static void DeleteFile(const std::string& filePath);  // a failure is only logged
  static std::string GetMD5Hash(const std::string& s);

  // Texts and numbers

  // Its two largest parts: "2d 5 h"
  static std::string FormatShortTimespanString(TimeSpan raw);
  // Of Android; 0 on any other system.
  static int GetSDKVersion();

  struct Net {
    static bool IsEmailValid(const std::string& email);
    static bool IsPasswordValid(const std::string& password);
  };

  struct Math {
    static float Abs(float value) { return std::fabs(value); }
    static int Clamp(int value, int min, int max) { return value < min ? min : std::min(value, max); }
    static int RoundToMultiple(float val, int multiple);  // upwards
  };

 private:
  static void WriteText(const std::string& text, const std::string& filePath);
  static std::optional<std::string> ReadText(const std::string& filePath);
};
