import QtQuick
import Tessellane.Components

// A page with a title and a way back. Its content lies below the bar.
FocusScope {
    id: page

    property alias title: bar.title
    property alias subtitle: bar.subtitle
    property alias actions: bar.actions
    default property alias content: body.data

    focus: true

    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    PageBar {
        id: bar
        width: parent.width
        onBack: Router.back()
    }
    FocusScope {
        id: body
        anchors { fill: parent; topMargin: bar.height }
        focus: true
    }
}
