#pragma once

#include <QGuiApplication>

/// The toolkit as the program needs it: with its icon fonts and the font of every text.
class Toolkit : public QGuiApplication {
public:
    Toolkit(int &argc, char **argv);
};
