/*
 * Lets a message through only while its key, made of text, object id and kind, is not in a shared
 * set. A key with a time above 0 is taken out again by a holder component, made on demand, whose
 * destruction empties the whole set.
 */
#include "game/core/util/LoggerOnce.h"

#include "game/core/util/Logger.h"

namespace Dev {
namespace {
enum class LogType { Error, Exception };

struct LogKey {
  std::string message;
  int context;
  LogType type;
  auto operator<=>(const LogKey&) const = default;
};

std::set<LogKey> onceCalled;

// Counts down the keys' times. It goes with its scene, and then all may be said again.
class CoroutinesHolder : public Component {
 public:
  FIELDS(CoroutinesHolder, Component)

  void OnDestroyed() override { onceCalled.clear(); }

  static void ForgetAfter(const LogKey& key, float seconds, bool isScaled) {
    static Ref<CoroutinesHolder> holder;
    if (!holder) holder = SceneObject::Create("CoroutinesHolder").Add<CoroutinesHolder>();
    // The action keeps its own copy of the key, since the caller's is a temporary that is gone by
    // then.
    CallAfter(seconds, isScaled ? Clock::Game : Clock::Real, holder, [key] { onceCalled.erase(key); });
  }
};

bool IsNew(const LogKey& key, float treshold, bool isScaled) {
  // A repeat does not restart the time: with 5 seconds, errors at 0, 3 and 6 are written at 0 and
  // 6.
  if (!onceCalled.insert(key).second) return false;
  if (treshold > 0) CoroutinesHolder::ForgetAfter(key, treshold, isScaled);
  return true;
}
}  // namespace

void LoggerOnce::LogError(const std::string& message, Ref<SceneObject> context, float treshold, bool isScaled) {
  if (IsNew({message, context.Id(), LogType::Error}, treshold, isScaled)) Logger::LogError(message, context);
}

void LoggerOnce::LogException(const std::exception& exception, Ref<SceneObject> context, float treshold,
                              bool isScaled) {
  if (IsNew({exception.what(), context.Id(), LogType::Exception}, treshold, isScaled))
    Logger::LogException(exception, context);
}
}  // namespace Dev
