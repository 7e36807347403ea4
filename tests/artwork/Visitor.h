/*
 * Lets a test act as somebody who looks at works, on top of what CommunityProgram offers: fetch a
 * work, run an action on it, show one view of it or leave a page. run() and showSection() both go
 * through artwork(), which asks the server each time, so they work with its present state.
 */
#pragma once

#include "community/CommunityProgram.h"
#include "community/artworks/ArtworkActions.h"

/// Somebody who looks at the works of others, in a program of his own.
class Visitor : public CommunityProgram {
public:
    using CommunityProgram::CommunityProgram;

    Artwork artwork(qint64 id) { return await(artworks().fetchArtwork(id)); }
    void run(const QString &action, qint64 artworkId) { shared<ArtworkActions>().run(action, artwork(artworkId)); }

    void leavePage()
    {
        shared<Router>().back();
        // back() is called once and an empty stack is awaited, so this suits only a visitor who is
        // one page deep.
        EXPECT_TRUE(QTest::qWaitFor([&] { return shared<Router>().pages()->depth() == 0; }));
    }

    /// Shows a view of a work, such as TipSection.
    void showSection(const QByteArray &view, qint64 artworkId)
    {
        QQmlComponent component(qmlEngine(&window()));
        component.setData("import QtQuick\nimport Tessellane.Components\nimport Tessellane.Artwork\n"
                          "Rectangle { id: ground; property var artwork; anchors.fill: parent\n"
                          "color: AppColors.pageBackground\n"
                              + view + " { x: 20; y: 20; width: parent.width - 40; artwork: ground.artwork } }",
                          QUrl("qrc:/test/Test.qml"));
        // Initial properties reach only the root object, so the ground takes the work and the view
        // inside binds to it.
        QObject *shown = component.createWithInitialProperties(
            {{"parent", QVariant::fromValue(window().contentItem()->childItems().first())},
             {"artwork", QVariant::fromValue(artwork(artworkId))}});
        // Thrown because a failed ASSERT would end only this helper and let the test go on without
        // a view.
        if (!shown)
            throw std::runtime_error(component.errorString().toStdString());
        shown->setParent(&window());
    }
};
