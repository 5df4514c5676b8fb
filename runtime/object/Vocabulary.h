#pragma once
#include <set>
#include <string>
#include <string_view>
#include <vector>

// All right names of one kind: tags, sounds, text keys. Whoever takes such a name asks here, so that a misspelt one is
// never silent. The empty name means none, and is always right.
class Vocabulary {
 public:
  Vocabulary(std::string kind, std::vector<std::string> (*list)()) : kind(std::move(kind)), list(list) {}

  virtual ~Vocabulary() = default;

  virtual bool Has(std::string_view name);
  // "no sound 'Bom'; did you mean 'Boom'?"
  virtual std::string Fault(std::string_view name) const;
  // As Has, and a wrong name is logged the first time.
  bool Check(std::string_view name);

 private:
  std::string kind;
  std::vector<std::string> (*list)();
  std::set<std::string, std::less<>> known, reported;
};

// A text that names something. As a field it is read like any text, and the check of content finds a wrong one:
//   Vocabulary& SoundNames();
//   using SoundName = NameIn<SoundNames>;
template <Vocabulary& (*words)()>
struct NameIn : std::string {
  static constexpr auto vocabulary = words;
  using std::string::string;
  NameIn() = default;
  NameIn(std::string name) : std::string(std::move(name)) {}
};
