import QtQuick
import Tessellane.Components

// Stands for the cards of the feed while they load, as large as these will be.
SkeletonGrid {
    id: skeleton

    card: Item {
        width: skeleton.cardWidth
        height: width + (Metrics.isWideLayout ? 90 : 98)

        Surface {
            y: 9
            width: parent.width
            height: parent.height - y
            radius: Metrics.isWideLayout ? 18 : 7
            color: AppColors.noteBackground
            borderWidth: 1
            borderColor: AppColors.border

            SkeletonBlock {
                id: picture
                x: 11
                y: 10
                width: parent.width - 22
                height: width
                radius: 14
            }
            SkeletonBlock {
                id: title
                x: 11
                anchors { top: picture.bottom; topMargin: 12 }
                width: 0.55 * parent.width
                height: 15
                radius: 8
            }
            SkeletonBlock {
                x: 11
                anchors { top: title.bottom; topMargin: 8 }
                width: 74
                height: 11
                radius: 8
            }
            SkeletonBlock {
                anchors { right: parent.right; rightMargin: 11; top: title.bottom; topMargin: 8 }
                width: 32
                height: 11
                radius: 8
            }
        }
    }
}
