#pragma once
#include <functional>
#include <vector>

// What an object was like at first, so that it can begin another life the same way:
//   cached.CacheValue(transform.LocalScale(), [this](Vector3 scale) { transform.SetLocalScale(scale); });
//   cached.Restore();
class CachedValues {
 public:
  template <class T, class Restorer>
  void CacheValue(T value, Restorer restorer) {
    values.push_back([value, restorer](Order order) mutable {
      if (order == Order::Restore)
        restorer(value);
      else
        value = T{};
    });
  }

  // Writes all back in the order in which they were cached, as often as it is asked to.
  void Restore() { Give(Order::Restore); }
  // Lets go of the values; a later Restore writes empty ones.
  void Dispose() { Give(Order::Dispose); }

 private:
  enum class Order { Restore, Dispose };

  void Give(Order order) {
    for (auto& value : values) value(order);
  }

  std::vector<std::function<void(Order)>> values;
};
