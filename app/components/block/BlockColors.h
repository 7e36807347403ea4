#pragma once

#include "components/theme/AppColors.h"

/// The colours of the block kit, which hangs on boards, see Ground.
class BlockColors : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(BlockColors)

    // What its pieces hang on, and the lines of that; a bar at the edge of the window.
    THEME_COLOR(board, 0xFFFFF8ED, 0xFF14171F)
    THEME_COLOR(boardLine, 0x0D000000, 0x0AFFFFFF)
    THEME_COLOR(bar, 0xFFF5F5F5, 0xFF14171F)

    // What they are made of. What can't be pressed is faded.
    THEME_COLOR(paper, 0xFFFFFFFF, 0xFF1E2230)
    THEME_COLOR(frame, 0xFF000000, 0xFF40434F)
    THEME_COLOR(shadow, 0xFF212121, 0xFF000000)
    THEME_COLOR(faded, 0xFFD0D0D0, 0xFF2A2E3D)

    // Texts and symbols.
    THEME_COLOR(ink, 0xFF000000, 0xFFFFFFFF)
    THEME_COLOR(softInk, 0x99000000, 0xA6FFFFFF)
    THEME_COLOR(errorInk, 0xFFD0002E, 0xFFFF5C7A)

    // Signals: liked or wrong, chosen or kept, and a second choice. Only black can be read on all of them.
    THEME_COLOR(pink, 0xFFFF1744, 0xFFFF1744)
    THEME_COLOR(yellow, 0xFFFFD600, 0xFFFFD600)
    THEME_COLOR(cyan, 0xFF00E5FF, 0xFF00E5FF)
    THEME_COLOR(inkOnSignal, 0xFF000000, 0xFF000000)

public:
    explicit BlockColors(const Theme &theme, QObject *parent = nullptr)
        : QObject(parent)
        , m_theme(theme)
    {
        connect(&theme, &Theme::changed, this, &BlockColors::changed);
    }

signals:
    void changed();

private:
    const Theme &m_theme;
};
