#pragma once

#include "canvas/layers/EditorLayer.h"
#include "core/sharing/SharedObjects.h"
#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>
#include <optional>

class ColorSystems;
class Drawing;
class InventoryController;
class Layers;
class Router;

/// Brings patterns from elsewhere to a drawing. The beads of the document stay what they are.
class PatternPlacer : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(PatternPlacer)

public:
    PatternPlacer(InventoryController &inventory, const ColorSystems &systems, Router &router, Layers &layers)
        : m_inventory(inventory)
        , m_systems(systems)
        , m_router(router)
        , m_layers(layers)
    {
    }

    /// What a picture of the AI has to be made of: the colours that the editor offers for the drawing. Whoever has no
    /// beads yet gets the usual ones. Throws a Failure.
    QList<PixelColor> paletteFor(const Drawing &drawing) const;
    /// Lets the user pick a shared palette for a drawing that has no colours at all. False when it has none after that.
    [[nodiscard]] QCoro::Task<bool> ensurePalette(QPointer<Drawing> drawing);

    /// Lets the only layer of a pattern float, from a cell on or in the middle. False when there is nothing in it.
    bool letFloat(Drawing &drawing, const PatternDocument &pattern, std::optional<QPoint> corner = {});

    /// Lets the user choose a pattern of the gallery for his drawing, in the beads of its brand or, if that is unknown,
    /// in his own. What floats must be settled before, see FloatingGuard.
    Q_INVOKABLE void placeMotif(Drawing *drawing, const QString &brandKey);

signals:
    /// Something floats there now, wherever the user is looking.
    void placed(Drawing *drawing);

private:
    [[nodiscard]] QCoro::Task<> chooseMotif(QPointer<Drawing> drawing, QString brandKey);

    InventoryController &m_inventory;
    const ColorSystems &m_systems;
    Router &m_router;
    Layers &m_layers;
};

/// The cells of the only layer of a pattern. New colours join those of the drawing, so that their codes stay, with a
/// number behind where another colour has the code already.
LayerPixels cellsFor(Drawing &drawing, const PatternDocument &pattern);
