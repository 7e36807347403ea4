#pragma once

/// From now on views tell what they tell while a screen reader runs, which is more than QAccessible::setActive brings.
void startScreenReader();
