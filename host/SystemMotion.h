#pragma once

/// Whether the user has asked the system for windows without animations.
bool systemWantsNoAnimations();
