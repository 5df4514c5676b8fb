/*
 * Splits a script into lines of words and hands the words out one after another. Each Line keeps
 * its own position, which the Take methods move and the questions about the next word leave alone.
 * What can't be read ends in a Failure that says what was wanted; ReadScript adds the line's
 * number and text.
 */
#include "tools/source/director/Script.h"

#include <charconv>

Line::Line(int number, std::string written) : number(number), text(std::move(written)) {
  size_t at = 0;
  while (true) {
    while (at < text.size() && std::isspace(static_cast<unsigned char>(text[at]))) at++;
    // A # starts a comment only where a word would begin: "a#b" is one word, and a # within quotes
    // is text.
    if (at == text.size() || text[at] == '#') return;
    bool quoted = text[at] == '"';
    size_t start = quoted ? at + 1 : at;
    // An unquoted word may run to the end of the line, but a quoted one needs its closing mark,
    // and there is no way to write a mark inside it.
    size_t end = quoted ? text.find('"', start) : std::min(text.find_first_of(" \t\r", start), text.size());
    if (end == std::string::npos) throw Failure("a quotation mark is missing");
    words.push_back({text.substr(start, end - start), quoted});
    at = quoted ? end + 1 : end;
  }
}

// The whole text has to be the number: "12px", an empty text and "inf" all give nothing.
std::optional<double> ToNumber(const std::string& text) {
  double number = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(number)) return std::nullopt;
  return number;
}

bool Line::NextIsNumber() const { return HasMore() && !words[next].quoted && ToNumber(words[next].text); }

bool Line::NextIsShare() const {
  if (!HasMore() || words[next].quoted || !words[next].text.ends_with('%')) return false;
  return ToNumber(words[next].text.substr(0, words[next].text.size() - 1)).has_value();
}

// The reference points into the line, so it must not outlive it.
const Word& Line::Take(const std::string& what) {
  if (!HasMore()) throw Failure(what + " is missing");
  return words[next++];
}

float Line::TakeNumber(const std::string& what) {
  std::string word = Take(what).text;
  // The sign is dropped without dividing: "40%" gives 40. A command that treats shares differently
  // has to ask NextIsShare before this.
  if (word.ends_with('%')) word.pop_back();
  std::optional<double> number = ToNumber(word);
  if (!number) throw Failure(what + " should be a number, not '" + word + "'");
  return static_cast<float>(*number);
}

// A quoted word never matches, so an object named like a keyword can be put in quotes.
bool Line::TakeIf(const std::string& word) {
  if (!NextIs(word)) return false;
  next++;
  return true;
}

bool Line::TakeSwitch() {
  std::string state = Take("on or off").text;
  if (state != "on" && state != "off") throw Failure("it is on or off, not '" + state + "'");
  return state == "on";
}

void Line::End() const {
  if (HasMore()) throw Failure("'" + words[next].text + "' is too much");
}

std::vector<Line> ReadScript(std::istream& stream) {
  std::vector<Line> lines;
  std::string text;
  // Counts empty lines and comments too, so the numbers agree with the file.
  for (int number = 1; std::getline(stream, text); number++) {
    try {
      if (Line line(number, text); !line.IsEmpty()) lines.push_back(std::move(line));
    } catch (const Failure& failure) {
      throw Failure(std::to_string(number) + ": " + text + ": " + failure.what());
    }
  }
  return lines;
}
