import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// The title of a panel and the way to put it away.
RowLayout {
    id: header

    property string symbol
    property string title
    property alias closeSymbol: closeButton.icon.name
    property alias closeText: closeButton.text

    signal closed()

    height: 40
    spacing: 8

    Icon {
        Layout.leftMargin: 12
        name: header.symbol
        size: 18
        color: AppColors.textSecondary
    }
    Label {
        Layout.fillWidth: true
        text: header.title
        size: 14
        font.weight: 700
        elide: Text.ElideRight
    }
    PanelButton {
        id: closeButton
        Layout.rightMargin: 4
        icon.name: "close"
        text: Texts.translate("commonClose")
        Accessible.description: header.title
        onClicked: header.closed()
    }
}
