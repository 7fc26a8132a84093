import './scrollKeys.web';
