#pragma once

#include <QStringList>
#include <algorithm>
#include <iterator>
#include <optional>

/// ENUMERATION(Gender, unknown, male, female) makes an enumeration whose values know their names. QML sees the name:
/// person.gender === "male". The first value is what any unknown input reads as.
/// A name that C++ keeps for itself takes an underscore, which is no part of it: private_.
#define ENUMERATION(Type, ...)                                                                                         \
    enum class Type { __VA_ARGS__ };                                                                                   \
    inline const QStringList &namesOf(Type)                                                                            \
    {                                                                                                                  \
        static const QStringList names = splitNames(#__VA_ARGS__);                                                     \
        return names;                                                                                                  \
    }

/// ENUM_CODES(Gender, {unknown, 0}, {male, 1}, {female, 2}) adds the numbers that stand for the values in JSON.
#define ENUM_CODES(Type, ...)                                                                                          \
    inline const auto &codesOf(Type)                                                                                   \
    {                                                                                                                  \
        using enum Type;                                                                                               \
        static constexpr EnumCode<Type> codes[] = {__VA_ARGS__};                                                       \
        return codes;                                                                                                  \
    }

template <class Type> struct EnumCode {
    Type value;
    int code;
};

template <class Type>
concept Enumeration = requires
{
    namesOf(Type{});
};

template <class Type>
concept CodedEnumeration = Enumeration<Type> && requires
{
    codesOf(Type{});
};

QStringList splitNames(const char *names);

/// The place of a name that is written in either style ("takenDown" or "taken_down"), or -1.
int indexOfName(const QStringList &names, const QString &name);

template <Enumeration Type> QString nameOf(Type value) { return namesOf(value).at(int(value)); }

template <Enumeration Type> std::optional<Type> valueNamed(const QString &name)
{
    const int index = indexOfName(namesOf(Type{}), name);
    return index < 0 ? std::nullopt : std::optional(Type(index));
}

template <CodedEnumeration Type> int codeOf(Type value)
{
    const auto &codes = codesOf(value);
    const auto row = std::ranges::find(codes, value, &EnumCode<Type>::value);
    return row == std::end(codes) ? 0 : row->code;
}

template <CodedEnumeration Type> Type valueOfCode(double code)
{
    const auto &codes = codesOf(Type{});
    const auto row = std::ranges::find(codes, code, &EnumCode<Type>::code);
    return row == std::end(codes) ? Type{} : row->value;
}
