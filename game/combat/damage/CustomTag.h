/*
 * Keeps a list of tags that can grow at run time and be set back to the defaults it was built
 * with.
 */
#pragma once
#include <algorithm>
#include <string>
#include <vector>

namespace Logic::Additional::CustomTagging {

// What a source of damage is, beyond the one tag of its object: "Projectile", "Ram", "GroundTrap" …
class CustomTag {
 public:
  CustomTag(std::vector<std::string> defaults) : defaultTags(std::move(defaults)), tags(defaultTags) {}

  void Reset() { tags = defaultTags; }
  // Duplicates are kept; they do not change what the checks answer.
  void Add(const std::string& tag) { tags.push_back(tag); }
  bool Contains(const std::string& tag) const { return std::find(tags.begin(), tags.end(), tag) != tags.end(); }
  // False for an empty list.
  bool ContainsAny(const std::vector<std::string>& wanted) const {
    return std::any_of(wanted.begin(), wanted.end(), [this](const std::string& tag) { return Contains(tag); });
  }
  // True for an empty list.
  bool ContainsAll(const std::vector<std::string>& wanted) const {
    return std::all_of(wanted.begin(), wanted.end(), [this](const std::string& tag) { return Contains(tag); });
  }

 private:
  // The order matters: tags is copied from defaultTags in the constructor, so defaultTags must be
  // declared first.
  std::vector<std::string> defaultTags, tags;
};

}  // namespace Logic::Additional::CustomTagging
