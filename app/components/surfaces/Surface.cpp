/*
 * Turns the properties of a surface into layers, the shadows first and the body last, as later
 * ones cover earlier ones. A layer carries the look of its picture and a function to paint it, so
 * showLayers() can paint just those looks that the window does not have yet. The list is made anew
 * for each update.
 */
#include "Surface.h"

#include "components/surfaces/SurfaceNode.h"

#include <QQuickWindow>

QQmlListProperty<Shadow> Surface::shadows()
{
    using List = QQmlListProperty<Shadow>;
    // The list takes plain functions that capture nothing, so they find the surface through
    // list->object.
    return List(
        this, nullptr,
        [](List *list, Shadow *shadow) {
            auto &surface = *static_cast<Surface *>(list->object);
            surface.m_shadows << shadow;
            // The shadow draws nothing itself, so its changes must repaint the surface.
            connect(shadow, &Shadow::changed, &surface, &QQuickItem::update);
            surface.update();
        },
        [](List *list) { return static_cast<Surface *>(list->object)->m_shadows.size(); },
        [](List *list, qsizetype index) { return static_cast<Surface *>(list->object)->m_shadows.at(index).data(); },
        [](List *list) {
            auto &surface = *static_cast<Surface *>(list->object);
            for (Shadow *shadow : std::as_const(surface.m_shadows)) {
                // A shadow that was deleted meanwhile is null here.
                if (shadow)
                    shadow->disconnect(&surface);
            }
            surface.m_shadows.clear();
            surface.update();
        });
}

RoundedShape Surface::shape() const
{
    // A negative radius of a corner means the common one, while 0 makes that corner sharp even if
    // the others are round.
    const auto own = [this](qreal radius) { return std::max(0.0, radius < 0 ? m_radius : radius); };
    const RoundedShape wanted = {
        size(), {own(m_topLeftRadius), own(m_topRightRadius), own(m_bottomRightRadius), own(m_bottomLeftRadius)}};
    return wanted.fitted();
}

QGradientStops Surface::gradient() const
{
    QGradientStops stops;
    const qsizetype last = m_gradientColors.size() - 1;
    // One colour or none leaves the list empty, and then the plain colour counts.
    for (qsizetype i = 0; i <= last && last > 0; ++i) {
        // Three colours without stops lie at 0, 0.5 and 1. If there are fewer stops than colours,
        // the rest keep these even places.
        const qreal place = i < m_gradientStops.size() ? m_gradientStops[i].toReal() : qreal(i) / qreal(last);
        stops << QGradientStop(place, m_gradientColors[i].value<QColor>());
    }
    return stops;
}

QSGNode *Surface::updatePaintNode(QSGNode *before, UpdatePaintNodeData *)
{
    const PictureRules rules = pictureRules(*window());
    const SurfaceBody body = {shape(),       m_color,       gradient(),   m_gradientStart,
                              m_gradientEnd, m_borderWidth, m_borderColor};
    QList<SurfaceLayer> layers;
    if (!size().isEmpty()) {
        for (const Shadow *shadow : std::as_const(m_shadows)) {
            if (shadow && shadow->color.alpha() > 0) {
                const RoundedShape outline = body.shape.grownBy(shadow->spread);
                // The outline grows to both sides, so it also starts earlier: an x of 2 with a
                // spread of 3 gives -1.
                const QPointF topLeft(shadow->x - shadow->spread, shadow->y - shadow->spread);
                layers << shadowLayer({outline, shadow->color, shadow->blur}, topLeft, rules);
            }
        }
        if (body.isVisible())
            layers << bodyLayer(body, rules);
    }

    // An empty surface comes here too, with no layers, which removes the pictures it showed
    // before.
    return showLayers(before, *window(), layers);
}
