import QtQuick
import Tessellane.Components

// Stands for a page that has not been built yet.
Rectangle {
    id: page

    property string titleKey
    // A section lies in the frame, which leads on from it; any other page needs a way back.
    property bool isSection: false

    color: isSection ? "transparent" : Theme.pageBackground

    Label {
        visible: page.isSection
        x: 24
        y: 24
        width: parent.width - 48
        text: Texts.translate(page.titleKey)
        size: 25
        font.weight: 900
        elide: Text.ElideRight
        Accessible.role: Accessible.Heading
        Accessible.name: text
    }
    PageBar {
        visible: !page.isSection
        width: parent.width
        title: Texts.translate(page.titleKey)
        onBack: Router.back()
    }
}
