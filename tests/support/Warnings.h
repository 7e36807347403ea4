#pragma once

#include <QString>

/// From now on every warning of Qt, and so every script error of a view, fails the test in which it appears.
void failOnWarnings();

/// Lets warnings that contain a text pass while it lives, and fails the test when none came.
class ExpectedWarning {
public:
    explicit ExpectedWarning(const QString &text);
    ~ExpectedWarning();
    ExpectedWarning(const ExpectedWarning &) = delete;
    ExpectedWarning &operator=(const ExpectedWarning &) = delete;
};
