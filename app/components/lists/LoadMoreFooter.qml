import QtQuick
import Tessellane.Components

// The line under a list that tells about its next page.
Item {
    id: footer

    property int status: PagedList.Hidden
    property color inkColor: AppColors.textSecondary

    signal retry()

    implicitHeight: status === PagedList.Hidden ? 0 : content.height + 28

    Loader {
        id: content
        anchors.centerIn: parent
        sourceComponent: [null, loading, noMore, error][footer.status]
    }

    Component { id: loading; LoadingAnimation {} }
    Component {
        id: noMore
        Label {
            text: Texts.translate("communityNoMore")
            size: 12
            font.weight: 500
            color: footer.inkColor
        }
    }
    Component {
        id: error
        LabelledButton {
            text: Texts.translate("artworkRetry")
            icon.name: "error_outline"
            textSize: 12
            color: footer.inkColor
            horizontalPadding: 12
            leftPadding: 12
            radius: 8
            onClicked: footer.retry()
        }
    }
}
