#pragma once

#include <QString>

/// From now on views tell what they tell while a screen reader runs, which is more than QAccessible::setActive brings.
void startScreenReader();

/// Starts one that notes what Windows would say besides what the keyboard goes to.
class ScreenReader {
public:
    ScreenReader();
    ~ScreenReader();

    /// What it has said since the last call.
    QString heard();
};
