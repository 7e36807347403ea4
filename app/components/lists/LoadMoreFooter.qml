import QtQuick
import Tessellane.Components

// The line under a list that tells about its next page.
Item {
    id: footer

    property int status: PagedList.Hidden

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
            color: AppColors.textSecondary
        }
    }
    Component {
        id: error
        LabelledButton {
            text: Texts.translate("artworkRetry")
            icon.name: "error_outline"
            textSize: 12
            color: AppColors.textSecondary
            horizontalPadding: 12
            leftPadding: 12
            radius: 8
            onClicked: footer.retry()
        }
    }
}
