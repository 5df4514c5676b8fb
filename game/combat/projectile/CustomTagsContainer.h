#pragma once
#include <memory>
#include <vector>

namespace Logic::Projectile {

// A value that a holder leaves on a projectile, so that others treat it differently while it is held.
struct ITag {
  virtual ~ITag() = default;
};

class CustomTagsContainer : public std::vector<std::shared_ptr<ITag>> {
 public:
  template <class T>
  bool HasTag() const {
    for (const std::shared_ptr<ITag>& tag : *this)
      if (dynamic_cast<const T*>(tag.get())) return true;
    return false;
  }
};

}  // namespace Logic::Projectile
