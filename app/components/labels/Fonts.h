#pragma once

/// Registers the icon fonts and sets the font of every text. Call once, after the application object exists.
void prepareFonts();
