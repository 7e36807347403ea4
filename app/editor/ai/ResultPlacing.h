#pragma once

#include "editor/ai/AiWorkspace.h"
#include "patterns/colors/PaletteMatcher.h"

/// Shows the result of an AiWorkspace in beads, as the user wants them, and lays it on the canvas.
class ResultPlacing : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(AiWorkspace *workspace MEMBER m_workspace REQUIRED)
    /// By its name in PaletteMatchAlgorithm.
    Q_PROPERTY(QString algorithm READ algorithm WRITE setAlgorithm NOTIFY changed)
    /// 0 leaves it to the program.
    Q_PROPERTY(int mostColors READ mostColors WRITE setMostColors NOTIFY changed)

    /// With one pixel for each cell.
    Q_PROPERTY(QImage picture MEMBER m_picture NOTIFY changed)
    Q_PROPERTY(bool isReady READ isReady NOTIFY changed)
    Q_PROPERTY(int colorCount READ colorCount NOTIFY changed)
    Q_PROPERTY(bool isBusy MEMBER m_isBusy NOTIFY changed)
    /// In cells.
    Q_PROPERTY(QSize size READ size NOTIFY changed)
    /// Where on the canvas it goes, in words.
    Q_PROPERTY(QString targetText READ targetText NOTIFY changed)
    /// It becomes a layer over those that it was made from.
    Q_PROPERTY(bool coversSources MEMBER m_coversSources NOTIFY changed)

public:
    using PageObject::PageObject;
    void componentComplete() override;

    QString algorithm() const { return nameOf(m_algorithm); }
    void setAlgorithm(const QString &name);
    int mostColors() const { return m_mostColors; }
    void setMostColors(int count);
    bool isReady() const { return !m_picture.isNull(); }
    int colorCount() const { return int(m_pattern.colors.size()); }
    QSize size() const { return m_result.size; }
    QString targetText() const;

    Q_INVOKABLE void place();

signals:
    void changed();
    void placed();

private:
    void refresh();
    [[nodiscard]] QCoro::Task<> keepUp();
    QCoro::Task<PatternDocument> makePattern() const;
    /// The cells of the canvas that it goes to; those at its upper left when it was made for none of them.
    QRect target() const;
    bool mayCoverSources() const;
    void coverSources();

    QPointer<AiWorkspace> m_workspace;
    AiResult m_result;
    bool m_coversSources = false;
    PaletteMatchAlgorithm m_algorithm = PaletteMatchAlgorithm::ciede2000;
    int m_mostColors = 0;
    PatternDocument m_pattern;
    QImage m_picture;
    bool m_isBusy = false;
    bool m_isOutdated = false;
};
