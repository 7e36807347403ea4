#pragma once

#include "components/navigation/Location.h"
#include "core/failure/Failure.h"

#include <functional>
#include <optional>

/// A location whose values fit no page.
class RouteError : public Failure {
public:
    using Failure::Failure;
};

/// What a location gives to the page of its route.
class RouteValues {
public:
    RouteValues(Location location, QVariantMap pathValues);

    QString text(const QString &name) const;
    /// Absent when the value is missing or no whole number.
    std::optional<qint64> integer(const QString &name) const;
    /// Throws RouteError when the value is missing or no whole number.
    qint64 requiredInteger(const QString &name) const;
    const QVariant &attached() const { return m_location.attached; }

private:
    Location m_location;
    QVariantMap m_pathValues;
};

/// A page that can be opened by its location, for example "/artworks/:artworkId".
struct Route {
    QString path;
    QString name;
    /// The view by room and name, for example "Tessellane.Artwork/ArtworkDetailPage".
    QString view;
    /// The properties with which the view is made.
    std::function<QVariantMap(const RouteValues &)> properties = {};
    /// The name of the route whose page lies below this one.
    QString parent = {};
    /// Whether its page takes the place of the one that is open already, wherever that lies.
    bool isSingle = false;

    /// The values of the path's placeholders, if this route serves the path.
    std::optional<QVariantMap> match(const QString &path) const;

    /// The location with the given values: those that the path has no place for become the query.
    Location locate(const QVariantMap &values, const QVariant &attached = {}) const;
};
