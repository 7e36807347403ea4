#pragma once

#include "canvas/colors/ColorMeanings.h"
#include "canvas/drawing/Drawing.h"
#include "components/pages/PageObject.h"

#include <QImage>

/// For views: {code, color}.
QVariantMap namedColor(CellColor color);

/// What changes the colours of whole layers. It shows what it will do, follows its settings beside the UI thread, and
/// then does it as one undo step.
class ColorTool : public PageObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("a base")

    Q_PROPERTY(Drawing *drawing READ drawing WRITE setDrawing NOTIFY changed)
    /// Works on all layers that are not locked, hidden ones too; else on the active one.
    Q_PROPERTY(bool allLayers MEMBER m_allLayers WRITE setAllLayers NOTIFY changed)
    Q_PROPERTY(bool hasManyLayers READ hasManyLayers NOTIFY changed)
    /// The key of the text that tells why there is no layer to work on, or nothing.
    Q_PROPERTY(QString refusal READ refusal NOTIFY changed)

    /// False until the first preview is there.
    Q_PROPERTY(bool isReady READ isReady NOTIFY changed)
    /// Nothing is painted.
    Q_PROPERTY(bool isEmpty READ isEmpty NOTIFY changed)
    Q_PROPERTY(QImage before MEMBER m_before NOTIFY changed)
    Q_PROPERTY(QImage after READ after NOTIFY changed)
    /// How many cells it will change.
    Q_PROPERTY(int cellCount READ cellCount NOTIFY changed)

public:
    explicit ColorTool(bool allLayers, QObject *parent = nullptr);

    Drawing *drawing() const { return m_drawing; }
    void setDrawing(Drawing *drawing);
    void setAllLayers(bool allLayers);
    bool hasManyLayers() const { return m_drawing && m_drawing->layers().size() > 1; }
    QString refusal() const;

    bool isReady() const { return !m_preview.after.isNull(); }
    bool isEmpty() const { return m_preview.isEmpty; }
    const QImage &after() const { return m_preview.after; }
    int cellCount() const { return m_preview.cellCount; }
    /// Whether the preview is that of the present settings.
    bool isUpToDate() const { return !m_isBusy; }

    /// Does it, as soon as the preview is that of the present settings.
    Q_INVOKABLE void apply();

signals:
    void changed();
    /// It changed so many cells, maybe none.
    void applied(int cellCount);

protected:
    /// What a tool works on. Copies are cheap, and may go to another thread.
    struct Work {
        QList<EditorLayer> layers;
        /// Those that may be changed.
        QSet<QString> layerIds;
        QRect canvas;
        /// A change may add colours.
        QList<PixelColor> palette;

        QList<EditorLayer> layersToChange() const;
        /// Calls change(layer), which tells how many cells it changed, for each of them.
        template <class Change> int changeLayers(Change change)
        {
            int cells = 0;
            for (EditorLayer &layer : layers)
                cells += layerIds.contains(layer.id) ? change(layer) : 0;
            return cells;
        }
    };
    struct Outcome {
        int cellCount = 0;
        /// Called in the UI thread, to take what else was found.
        std::function<void()> take;
    };
    /// Takes the present settings into a function that changes the layers beside the UI thread.
    virtual std::function<Outcome(Work &)> prepare() = 0;

    /// Makes a new preview. While settings change quickly, only the newest count.
    void refresh();

private:
    struct Preview {
        QList<EditorLayer> layers;
        QList<PixelColor> palette;
        bool isEmpty = false;
        QImage after;
        int cellCount = 0;
    };

    Work presentWork() const;
    [[nodiscard]] QCoro::Task<> keepUp();
    void finish();

    QPointer<Drawing> m_drawing;
    bool m_allLayers;
    QImage m_before;
    Preview m_preview;
    bool m_isBusy = false;
    bool m_isOutdated = false;
    bool m_isWanted = false;
};
