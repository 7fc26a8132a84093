/*
 * Builds the addresses of two pictures on the deployment's own site.
 */
import { deployment } from '../../../deployments';

const pictures = `${deployment.addresses.site}/pictures/large`;

export const photo = `${pictures}/solar-field-1.jpg`;
/**
 * Meant to find nothing, for the "Not found" sample.
 */
export const missingPhoto = `${pictures}/none.jpg`;
